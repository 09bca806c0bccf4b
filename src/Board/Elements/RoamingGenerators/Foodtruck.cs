namespace Noxa.Switcher;

/// <summary>Drives on by a cell with every move, to and fro, and sells where gold reaches it.</summary>
public class Foodtruck(Direction direction, ElementType product) : GoldHitGenerator(new(product)), IEagerSwappable
{
    public Foodtruck(Direction direction) : this(direction, ElementType.Hamburger)
    {
    }

    public Direction Direction { get; protected set; } = direction;

    public bool WantsToSwap { get; set; }

    public Direction GetDirection() => Direction;

    public virtual void EndOfMap() => Direction = Direction == Direction.Right ? Direction.Left : Direction.Right;

    protected override void OnPlayerMoved() => WantsToSwap = true;
}

/// <summary>The same up and down.</summary>
public sealed class CoffeeStand(Direction direction) : Foodtruck(direction, ElementType.TakeawayCoffee)
{
    public override void EndOfMap() => Direction = Direction == Direction.Up ? Direction.Down : Direction.Up;
}
