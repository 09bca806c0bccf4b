namespace Noxa.Engine;

public enum SceneLoadMode
{
    /// <summary>Takes the place of every other scene; only what is kept across scenes stays.</summary>
    Single,
    Additive,
}
