using Noxa;
using Noxa.Engine;

const string Title = "Quillmere Tales";
try
{
    using var host = new WindowHost(Title);
    SceneManager.Register(StartScene.Name, StartScene.Build);
    host.World.Scenes.Load(StartScene.Name);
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
