namespace Noxa.Engine;

/// <summary>Marks a static method without arguments that builds the template of that name, as a component or an object.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplateAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
