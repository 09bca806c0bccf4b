namespace Noxa.Switcher;

/// <summary>An element released from a cage, on its way back to the board.</summary>
public readonly record struct CagedElementData(Element Element, Position Position);
