// The phones' builds are one script.
