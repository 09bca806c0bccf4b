using Noxa;
using Noxa.Desktop;

// A plain start doesn't wait for a parser that has nothing to read.
return args.Length == 0 ? GameProgram.Play(new RunSetup()) : new GameCommand().Run(args);
