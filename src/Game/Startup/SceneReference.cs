namespace Noxa;

/// <summary>A scene chosen by a designer. A value, so that a copied action can be sent elsewhere without changing its template.</summary>
public struct SceneReference(string sceneName)
{
    public string? SceneName = sceneName;

    public readonly bool IsValid() => !string.IsNullOrEmpty(SceneName);

    public static implicit operator SceneReference(string sceneName) => new(sceneName);
}
