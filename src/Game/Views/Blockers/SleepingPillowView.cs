/*
 * Holds a picture of the plain piece in its body from Furnish on, and takes it away in
 * ShowRelease, so that only the cap is left to fly.
 */
using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A piece under a nightcap. When it wakes, a plain piece takes its place and only the cap leaves.</summary>
[ViewOf(ElementType.SleepingPillow)]
public sealed class SleepingPillowView : ShakenView, IActivatedOnGenerationMovementFinished
{
    private const float CapAboveMiddle = 0.186f;

    private HeldPicture piece = null!;

    public bool ShouldActivateOnGenerationMovementFinished() => true;

    /// <summary>
    /// Lowers the end of the flight by the cap's height above the middle, so that the cap and not
    /// the middle of the view meets the goal.
    /// </summary>
    public override Vector3 GetGatherEndOffset() => new(0, -CapAboveMiddle, 0);

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        piece = HeldPicture.OfPiece(Body!, key.Color);
    }

    protected override void OnGenerationMovementFinished() => PlayAnimation("create");

    protected override void OnSetIntoDynamicCollector() => Body!.IsLively = false;

    protected override IEnumerator ShowRelease()
    {
        PlayAnimation("gather");
        // The piece and the sleeper must stay until the inherited release is over; hidden sooner,
        // they would be missing while "gather" plays.
        yield return base.ShowRelease();
        piece.SetVisible(false);
        Body!.FindPart("sleeper")!.IsVisible = false;
    }
}
