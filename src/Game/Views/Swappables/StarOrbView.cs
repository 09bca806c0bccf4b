namespace Noxa.Switcher.View;

/// <summary>Rises with every move, and trembles before it is caught or lost.</summary>
[ViewOf(ElementType.StarOrb)]
public sealed class StarOrbView : ShakenView
{
    protected override Flights Flights => new() { SwapsAlways = true };

    public override float GetMovementTimeNeeded(float distance) => AnimationDuration("active");

    protected override void OnSwapStarted() => PlayAnimation("active");
}
