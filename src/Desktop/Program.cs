using Noxa;
using Noxa.Engine;
using Noxa.Ui;

const string Title = "Quillmere Tales";
try
{
    using var host = new WindowHost(Title);
    Builders.Register(typeof(StartScreen).Assembly);
    host.World.Scenes.Load(StartScreen.Name);
    host.Run();
    return 0;
}
catch (Exception error) when (error is PlatformException or ContentException)
{
    // The player can do something about these: a plain message, no trace.
    Console.Error.WriteLine(error.Message);
    Window.ShowMessage(Title, error.Message);
    return 1;
}
