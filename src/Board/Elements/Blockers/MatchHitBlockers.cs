/*
 * Declares blockers that take their behaviour from MatchHitElement and differ in type and, for
 * some, in the number handed to its constructor. Those that pass no number rely on the base's
 * default, so changing that default changes all of them at once. BuenoPiece and Chicken also
 * expose a value that can be read from outside.
 */
namespace Noxa.Switcher;

public sealed class Apple : MatchHitElement;

public sealed class Button : MatchHitElement;

public sealed class CandyBar() : MatchHitElement(2);

public sealed class Cassette : MatchHitElement;

public sealed class Chestnut : MatchHitElement;

public sealed class ChristmassBauble : MatchHitElement;

public sealed class DogBone : MatchHitElement;

public sealed class DragonCracker : MatchHitElement;

public sealed class DragonFruit : MatchHitElement;

public sealed class GooseFeather : MatchHitElement;

public sealed class Hamburger : MatchHitElement;

public sealed class Hammer : MatchHitElement;

public sealed class IceCream : MatchHitElement;

public sealed class LogCutted : MatchHitElement;

public sealed class Mammoth : MatchHitElement;

/// <summary>
/// The 3 goes to the base's constructor in place of its default.
/// </summary>
public sealed class Nut() : MatchHitElement(3);

public sealed class Octopus : MatchHitElement;

public sealed class Orange : MatchHitElement;

public sealed class Pick : MatchHitElement;

public sealed class PinappleSlice : MatchHitElement;

public sealed class PinataCandy : MatchHitElement;

public sealed class Popcorn : MatchHitElement;

public sealed class SockClean : MatchHitElement;

public sealed class SockDirty : MatchHitElement;

public sealed class SwirlCandy() : MatchHitElement(2);

public sealed class Toast : MatchHitElement;

public sealed class Turtle : MatchHitElement;

public sealed class UnicornCupcake() : MatchHitElement(3);

public sealed class Vinyl : MatchHitElement;

public sealed class WatermelonHalf : MatchHitElement;

public sealed class WoodenHorse : MatchHitElement;

/// <summary>
/// The layout is fixed at construction and has no setter, so a piece keeps it for life. The base
/// still gets its default number.
/// </summary>
public sealed class BuenoPiece(ChainElement.ChainLayout layout) : MatchHitElement
{
    /// <summary>Which way the piece of chocolate was broken off.</summary>
    public ChainElement.ChainLayout Layout { get; } = layout;
}

/// <summary>
/// Triggered is worked out from the base's counter at each read. With 2 passed to the base, a count
/// of 0 gives false and a count of 1, halfway, gives true.
/// </summary>
public sealed class Chicken() : MatchHitElement(2)
{
    /// <summary>The egg has cracked.</summary>
    public bool Triggered => TriggerCount.Current >= 1;
}

public sealed class Clock() : MatchHitElement(4);
