/*
 * Shows a butterfly that hatches after a move, then is either caught or flies away. OnUpdate
 * watches the trigger count and wakes it; a hit goes through the stages of HitCoverView. Removal
 * by Destroy starts the Escape routine, which moves and fades the view by itself, and
 * HasMoreToShow stays true until that is done.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Wakes from its cocoon after a move. Gold catches it; otherwise it flutters off the board after the next.</summary>
[ViewOf(ElementType.Butterfly)]
public sealed class ButterflyView : HitCoverView
{
    private const int MovesToStay = 2;
    private const float BelowBoard = -4, UnitsPerSecond = 3.6f;

    private Routine? escaping;
    private bool isAwake;

    protected override Holding Holds => new() { Hides = true, UntilRevealed = true };

    protected override Flights Flights => Flights.Thrown;

    protected override int Hits => Butterfly.WasHitted ? 1 : 0;

    /// <summary>
    /// Escape waits on base.HasMoreToShow and not on this one, which is true while it runs: it
    /// would wait for itself for ever.
    /// </summary>
    protected override bool HasMoreToShow => base.HasMoreToShow || escaping is { IsDone: false };

    protected override bool LeavesDebris => false;

    private Butterfly Butterfly => (Butterfly)BaseElement;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    protected override string MotionFor(int hit) => "active2";

    /// <summary>
    /// Stage 2 is also shown when it is hit before it ever woke.
    /// </summary>
    protected override void ShowStage(float after) => Parts.ShowStage(isAwake || ShownHits > 0 ? 2 : 1);

    protected override void OnUpdate(bool isOnBoard)
    {
        // With MovesToStay at 2 only a count of exactly 1 wakes it, and isAwake lets that happen
        // once.
        if (!isAwake && Butterfly is { WasHitted: false, TriggerCount: > 0 and < MovesToStay })
        {
            isAwake = true;
            PlayAnimation("active1", AudioClip.Named(Sounds.Hatch));
            ShowProgress(1, MovesToStay, SecondsToLeap);
        }
        base.OnUpdate(isOnBoard);
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        base.OnWillBeRemoved(removalType);
        // Only the first such removal starts a flight; a repeated call keeps the one under way.
        if (removalType == RemovalType.Destroy) escaping ??= StartRoutine(Escape());
        else PlayAnimation("active3", animationRepeatCount: 0);
    }

    private IEnumerator Escape()
    {
        while (base.HasMoreToShow || IsAnimating) yield return null;
        Parts.ShowStage(2);
        LetGo();
        MadeVisible();
        PlayAnimation("active3", animationRepeatCount: 0);
        var start = Transform.LocalPosition;
        // From a height of 3.2 it has 7.2 units to go, which takes 2 seconds. The bend lies
        // halfway down and one unit to the right.
        float height = start.Y - BelowBoard, seconds = height / UnitsPerSecond;
        var bend = new Vector2(start.X + 1, start.Y - height / 2);
        for (float elapsed = 0; elapsed < seconds; elapsed += ScaledDeltaTime())
        {
            var place = Curves.Through(start, bend, start with { Y = BelowBoard }, elapsed / seconds);
            Transform.LocalPosition = place with { Z = BoardSpace.DepthInFront };
            // Stays opaque for three quarters of the way, then fades: at 0.9 of it the alpha is 4
            // * 0.1 = 0.4.
            Body!.Color = Color.White.WithAlpha(Math.Min(1, 4 * (1 - elapsed / seconds)));
            yield return null;
        }
        // Slow frames may end the way while it is still half seen.
        Body!.Color = Color.White.WithAlpha(0);
    }
}
