namespace Noxa.Switcher;

/// <summary>How one kind of element is made, and what it always answers.</summary>
/// <param name="FixedColor">The colour it gets whatever was asked for.</param>
/// <param name="FixedType">The type it bears whatever was asked for.</param>
public sealed record ElementKind(Func<ElementOrder, Element> Make, ElementTraits Traits, ElementColor? FixedColor, ElementType? FixedType);
