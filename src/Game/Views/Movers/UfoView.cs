namespace Noxa.Switcher.View;

/// <summary>Beams up the cows of its colour.</summary>
[ViewOf(ElementType.Ufo)]
public sealed class UfoView : SpacecraftView
{
    protected override string TakesUp => "move";

    public override float GetWaitTime() => 0.6805556f;
}
