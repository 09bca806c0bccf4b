namespace Noxa.Switcher.View;

/// <summary>Names the kinds of elements that a view class shows. Kinds that no class names get a view by what they can do.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ViewOfAttribute(params ElementType[] types) : Attribute
{
    public ElementType[] Types { get; } = types;
}
