using Noxa.Switcher;

namespace Noxa;

/// <summary>Names a kind of view: what it shows and in which colour.</summary>
public readonly record struct ElementKey(ElementType Type, ElementColor Color);
