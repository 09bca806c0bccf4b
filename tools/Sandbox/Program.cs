// Hands the arguments to SandboxCommand, whose result becomes the exit code.
return new Noxa.Sandbox.SandboxCommand().Run(args);
