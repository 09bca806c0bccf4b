namespace Noxa.Switcher;

/// <summary>Covers a piece only until it is collected, which it is at once.</summary>
public abstract class Wrapping : CageElement
{
    public override bool ShouldUncage() => true;
}

public sealed class Ball : Wrapping;

public sealed class Banana : Wrapping;

public sealed class CakeJellyBall : Wrapping;

public sealed class CoffeeCup : Wrapping;

public sealed class DartCollectible : Wrapping;

public sealed class FlourSack : Wrapping;

public sealed class IceCreamMilkDrop : Wrapping;

public sealed class SealBall : Wrapping;

public sealed class Books : Wrapping
{
    public override bool IsBlockingPosition() => false;
}

public sealed class CannonBall : Wrapping;
