namespace Noxa.Engine;

/// <summary>A scene on its way in or out.</summary>
public sealed class SceneLoad : IAsyncOperation
{
    internal SceneLoad(string name) => Name = name;

    public string Name { get; }

    public bool IsDone { get; private set; }

    /// <summary>Why it failed, or none.</summary>
    public string? Error { get; private set; }

    public Scene? Scene { get; private set; }

    internal void Complete(Scene? scene, string? error = null) => (Scene, Error, IsDone) = (scene, error, true);
}
