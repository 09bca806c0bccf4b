using Noxa.Engine;

namespace Noxa;

/// <summary>Where hosts begin: makes the game's scenes known and loads the first one.</summary>
public static class Launcher
{
    public static void Begin()
    {
        Builders.Register(typeof(Launcher).Assembly);
        SceneManager.Register(SceneNames.Startup, StartupScene.Build);
        World.Current.Scenes.Load(SceneNames.Startup);
    }
}
