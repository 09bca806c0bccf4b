using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Hangs on a string from the board's edge: it swings when it is set moving, and then climbs by a cell.</summary>
public abstract class YoyoBaseView : AnimatedElementView
{
    private const float SecondsPerCell = 1;

    private static readonly Color Twine = Color.Parse("#FFE2AE");

    private int shownTriggers;
    private Vector3 hook;

    protected YoyoBase Yoyo => (YoyoBase)BaseElement;

    protected StretchedLine Line { get; private set; } = null!;

    /// <summary>Otherwise the swing waits for <see cref="SwingIt"/>.</summary>
    protected virtual bool SwingsAtOnce => true;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        Line = StretchedLine.AddTo(this, 0.1f);
        // Under the knots of its cells, and under whatever crosses it.
        (Line.Color, Line.Layer, Line.FromPart) = (Twine, Layers.GamePlay, Body!.FindPart("string"));
    }

    public override float GetMovementTimeNeeded(float distance) => ScaledDuration(SecondsPerCell);

    /// <summary>Once for each time that it was set moving.</summary>
    protected void SwingIt()
    {
        if (Yoyo.MovementTriggeredCount == shownTriggers) return;
        shownTriggers = Yoyo.MovementTriggeredCount;
        SoundHit();
        Enqueue("active");
    }

    protected override bool IsElementReadyToAnimateMovement() => !IsAnimating;

    protected override bool IsShrinkingAllowed() => false;

    /// <summary>By now the board has laid its string. A picture of it hangs on none.</summary>
    protected override void Start()
    {
        if (BaseElement is null) return;
        hook = Transform.LocalPosition + new Vector3(0, (Yoyo.FieldsToCollect + 0.5f) * BoardSpace.CellHeight - 0.04f, 0);
        Line.Share = 1;
        Update();
    }

    protected override void Update()
    {
        if (Line.Share > 0 && Transform.Parent is { } board) Line.To = board.TransformPoint(hook);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (SwingsAtOnce) SwingIt();
        // It tugs at its string for as long as its way is barred; nobody waits for that.
        if (Yoyo is { IsBlocked: true, YoyoCanMove: true } && !Body!.IsPlaying) PlayAnimation("active");
        base.OnUpdate(isOnBoard);
    }

    protected override void OnAwaitingMove() => SwingIt();

    protected override void OnMovementStarted() => PlayAnimation("move", duration: SecondsPerCell);

    protected override void OnMovementIsFinished() => PlayAnimation("idle");

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        Line.Share = 0;
        base.OnWillBeRemoved(removalType);
    }
}
