namespace Noxa.Switcher.View;

/// <summary>A cell in a laser's beam: pieces duck as they fall through. It stays until the beam has faded.</summary>
[ViewOf(ElementType.LaserBeam)]
public sealed class LaserBeamView : CoverView
{
    private const float FadeSeconds = 0.8f;

    private double fadedAt;

    protected override Holding Holds => new() { Size = Holding.Small, UntilRevealed = IsCurrentlyCollected };

    protected override bool HasMoreToShow => Time.Now < fadedAt;

    protected override bool LeavesDebris => false;

    /// <summary>The laser draws the whole beam.</summary>
    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Body!.SceneObject.Active = false;
    }

    protected override void OnWillBeRemoved(RemovalType removalType) => fadedAt = Time.Now + ScaledDuration(FadeSeconds);
}
