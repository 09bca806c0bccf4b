namespace Noxa.Engine;

/// <summary>Marks a static method without arguments that builds the scene or popup of that name, as a component or an object.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SceneAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
