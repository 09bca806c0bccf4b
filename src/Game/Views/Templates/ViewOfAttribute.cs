namespace Noxa.Switcher.View;

/// <summary>Names the kinds of elements that a view class shows.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ViewOfAttribute(params ElementType[] types) : Attribute
{
    public ElementType[] Types { get; } = types;
}
