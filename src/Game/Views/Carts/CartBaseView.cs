/*
 * Counts pieces of one colour down to zero and turns growth in the element's swap count into cells
 * to roll on screen. OnUpdate adds the growth to ToSwap and queues the driving animations; each
 * finished movement takes one cell off, and the last one queues the stop. CartReadyToMove is the
 * gate for that movement: this class clears it, and a subclass has to open it once the wheels
 * turn. The amount, the swap count and the end of collecting come from overrides.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A cart that takes pieces of its colour, counts them down, and rolls on by a cell for each share of them.</summary>
public class CartBaseView : AnimatedElementView, ICollector, ICollectorWithGatherOffset
{
    public Puppet CartAnimation = null!;
    public BaseSkeletonColorReplacement ColorReplacer = null!;

    /// <summary>Heard with the first piece of a delivery.</summary>
    public AudioClip? ActivationClip;

    public AudioClip? MoveClip;

    protected const string RollsOff = "moveStart";
    protected const string Rolls = "moveMiddle";

    private const float SecondsPerCell = 0.33333f;
    private const int CountInTips = 10;

    /// <summary>
    /// Limits the sound to one for each delivery: WillBeCollected clears it, and the first active
    /// piece sets it.
    /// </summary>
    private bool gatherSoundPlayed;

    /// <summary>The board may move it.</summary>
    protected bool CartReadyToMove { get; set; }

    /// <summary>What it still wants, as the screen counts.</summary>
    protected int Left { get; private set; }

    protected ElementColor CollectingColor { get; set; }

    /// <summary>Cells that it still has to roll on screen.</summary>
    protected int ToSwap { get; private set; }

    /// <summary>
    /// The swap total that has already been turned into cells, so that OnUpdate adds only what is
    /// new.
    /// </summary>
    protected int SwapCount { get; private set; }

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        CartAnimation = Body!;
        ColorReplacer = CartAnimation.SceneObject.Add<BaseSkeletonColorReplacement>();
        ActivationClip = AudioClip.Named(Sounds.CollectStep);
        MoveClip = AudioClip.Named(Sounds.Drive);
        GatherClip = AudioClip.Named(Sounds.CollectDone);
    }

    public Vector3 GetCollectorGatherOffset() => Inlet;

    public ElementType GetElementTypeToCollect() => ElementType.Pillow;

    public ElementColor GetElementColorToCollect() => CollectingColor;

    public bool IsReadyToCollect() => true;

    /// <summary>
    /// Both counts must be finished, because the rules can be done while pieces are still on their
    /// way to the badge.
    /// </summary>
    public bool IsDoneCollecting() => Left == 0 && CartDoneCollecting();

    public void WillBeCollected() => gatherSoundPlayed = false;

    public void Collected(SceneObject collected)
    {
        if (!collected.Active) return;
        if (!gatherSoundPlayed) PlayAudioClip(ActivationClip);
        gatherSoundPlayed = true;
        // On the road its wheels must not stop for a bump.
        if (ToSwap == 0) PlayAnimation("active");
        // A piece with a PillowCounter counts for its whole amount, one without counts as 1. With
        // 3 left, an amount of 5 gives Math.Max(0, -2) = 0, so the badge never goes negative.
        int pieces = collected.GetComponentInChildren<PillowCounter>()?.CurrentAmount() ?? 1;
        ShowLeft(Math.Max(0, Left - pieces));
    }

    public override float GetMovementTimeNeeded(float distance) => SecondsPerCell;

    public override void SetupForTip()
    {
        base.SetupForTip();
        ShowLeft(CountInTips);
    }

    protected void UpdateColor() => ColorReplacer.ReplaceColor(CollectingColor);

    protected virtual int GetCollectingAmount() => 0;

    protected virtual bool CartDoneCollecting() => false;

    protected virtual int GetLastSwap() => 0;

    protected virtual void StartMove()
    {
        CartReadyToMove = false;
        AnimationsToPlay.Enqueue(RollsOff);
        AnimationsToPlay.Enqueue(Rolls);
    }

    protected virtual void EndMove()
    {
        AnimationsToPlay.Enqueue("moveEnd");
        AnimationsToPlay.Enqueue("idle");
        if (CartAnimation.LastState.Name == Rolls) CartAnimation.LastState.Stop();
        StopAudioClip(MoveClip);
        CartReadyToMove = false;
    }

    protected void ShowLeft(int left) => Badge.Write(Left = left);

    /// <summary>On the road, or on its way off the board.</summary>
    protected override bool IsElementReadyToAnimateMovement() => CartReadyToMove || ToSwap == 0 && BaseElement.CanBeRemoved();

    /// <summary>
    /// SwapCount starts at the element's present total, so a cart that already stands at 4 swaps
    /// does not roll for them again.
    /// </summary>
    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        (CartReadyToMove, ToSwap, SwapCount, gatherSoundPlayed) = (false, 0, GetLastSwap(), false);
        PlayAnimation("idle");
        SoundsForAnimations[Rolls] = MoveClip;
        UpdateColor();
        ShowLeft(GetCollectingAmount());
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // A total that goes from 3 to 5 adds 2 to ToSwap. This comes before base.OnUpdate, which
        // then finds the animations queued and the gate shut.
        if (GetLastSwap() is var swaps && swaps != SwapCount)
        {
            ToSwap += swaps - SwapCount;
            SwapCount = swaps;
            StartMove();
        }
        base.OnUpdate(isOnBoard);
    }

    protected override void OnMovementIsFinished()
    {
        // Movements that end with ToSwap at 0, such as rolling off the board, leave the count
        // alone; EndMove runs just on the step from 1 to 0.
        if (ToSwap > 0 && --ToSwap == 0) EndMove();
    }

    protected override void OnObjectDestroy()
    {
        // A cart can be destroyed in mid-roll, before EndMove has stopped the sound.
        StopAudioClip(MoveClip);
        base.OnObjectDestroy();
    }
}
