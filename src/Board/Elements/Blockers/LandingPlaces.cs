namespace Noxa.Switcher;

/// <summary>Stands there for a mover to land on.</summary>
public abstract class LandingPlace : Element, IAcceptingMovables
{
    public override bool CanBeRemoved() => false;

    public bool IsReadyToAcceptMovable() => true;

    public virtual void ElementHasMovedOnto()
    {
    }
}

public sealed class PileOfBooks : LandingPlace;

public sealed class Cow : LandingPlace;

public sealed class Planet : LandingPlace;

/// <summary>Eaten by whoever lands on them.</summary>
public sealed class Cookies : LandingPlace
{
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    public override void ElementHasMovedOnto() => canBeRemoved = true;
}
