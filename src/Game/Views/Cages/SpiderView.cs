/*
 * Shows a spider over a piece and its escape when the cover opens. Open starts Climb, which
 * stretches the thread, hides the net and then moves the view up frame by frame. HasMoreToShow
 * stays true until that routine is done. BoardSize must have been called before then, because the
 * climb ends at the height it stores.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>When its piece is matched it leaves its net, throws a thread to the top of the board and climbs up.</summary>
[ViewOf(ElementType.Spider)]
public sealed class SpiderView : HitCoverView, IBoardSizeRequester
{
    private const float ThreadWidth = 0.045f, StepSeconds = 0.5f, RowsAbove = 1.5f;

    private StretchedLine thread = null!;
    private Routine? climbing;
    private float top;

    protected override Flights Flights => Flights.OfNightmares;

    protected override bool HasMoreToShow => base.HasMoreToShow || climbing is { IsDone: false };

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        thread = StretchedLine.AddTo(this, ThreadWidth);
        thread.FromPart = Body!.FindPart("web");
    }

    /// <summary>
    /// Half the board's height, measured from its middle: 8 rows put the top 4 cells up.
    /// </summary>
    public void BoardSize(int width, int height) => top = height * BoardSpace.CellHeight / 2;

    public override bool IsTransparent() => true;

    protected override void Open() => climbing = StartRoutine(Climb());

    private IEnumerator Climb()
    {
        MadeVisible();
        var start = Transform.LocalPosition;
        // The thread ends 1.5 cells above the point where the spider stops, so it still leads
        // upwards at the end.
        thread.To = Transform.Parent!.TransformPoint(start with { Y = top + RowsAbove * BoardSpace.CellHeight });
        yield return thread.Reach(1, StepSeconds);
        Body!.FindPart("net")!.IsVisible = false;
        PlayAnimation("move", AudioClip.Named(Sounds.Climb), animationRepeatCount: 0);
        for (float elapsed = 0; elapsed < StepSeconds;)
        {
            elapsed += ScaledDeltaTime();
            // Capped at 1, so a long last frame, say 0.52 of 0.5 seconds, still ends exactly at
            // the top.
            float height = float.Lerp(start.Y, top, Math.Min(elapsed / StepSeconds, 1));
            Transform.LocalPosition = new Vector3(start.X, height, BoardSpace.DepthInFront);
            yield return null;
        }
        thread.Share = 0;
    }
}
