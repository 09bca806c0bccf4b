namespace Noxa.Switcher;

/// <summary>Part of a laser's beam. Pieces fall through it, but nothing else gets at them.</summary>
public sealed class LaserBeam : Home, IPassThruWithFallingAllowed
{
    public override bool CanBeRemoved() => false;

    public override bool ShouldUncage() => true;

    public override bool AllowUpdate() => false;

    public bool AllowsFalling() => true;

    public bool AllowsFallingOut() => true;
}
