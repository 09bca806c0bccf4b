namespace Noxa;

/// <summary>Tells who waits for the game to start how many levels it has.</summary>
public sealed class PreloaderLevelsConfigurator : Component
{
    public SceneObject Levels = null!;
    public Text Counter = null!;

    public void Setup(int count)
    {
        Levels.Active = Counter.SceneObject.Active = true;
        Counter.Value = $"{count}";
    }
}
