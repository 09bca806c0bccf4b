/*
 * Draws a treasure worn by a piece, with hands that are shown or hidden apart from the body.
 * Furnish prepares the figure, its recolouring and its sound; OnInit then looks up the hands and
 * shows them for each new element. They are hidden again when the piece goes, when collection
 * begins or when the view enters a collector. Derived treasures change the animation names and the
 * sound test, and the shared steps read these through virtual methods.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A treasure that hangs on a piece, held by a pair of hands in the piece's colour.</summary>
[ViewOf(ElementType.Diamond)]
public class DiamondView : CageElementView, IDiscoverable
{
    /// <summary>It is held so far below the middle of its drawing.</summary>
    public const float HeldBelow = 0.36f;

    public Puppet AnimationController = null!;
    public BaseSkeletonColorReplacement ColorReplacement = null!;
    public AudioClip? ActivationClip;

    /// <summary>
    /// SetupForTip clears this, so that the next Discover skips its animation once and sets it
    /// again.
    /// </summary>
    private bool hasHandsVisible = true;

    /// <summary>
    /// A locked treasure counts as updating, which also keeps it from being ready to move.
    /// </summary>
    public override bool IsUpdating => base.IsUpdating || IsLocked;

    protected override Holding Holds => new() { Carries = true, IsWorn = true };

    protected PuppetPart? HandsSlot { get; set; }

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        AnimationController = Body!;
        ColorReplacement = AnimationController.SceneObject.Add<BaseSkeletonColorReplacement>();
        ActivationClip = AudioClip.Named(Sounds.CollectDone);
    }

    public void Discover()
    {
        if (hasHandsVisible) PlayAnimation(GetActiveAnimationName());
        hasHandsVisible = true;
    }

    public override bool IsTransparent() => true;

    /// <summary>A tip shows it without its piece.</summary>
    public override void SetupForTip()
    {
        hasHandsVisible = false;
        HandsSlot = GetHandsSlot();
        HideHands();
    }

    public override void ActivateByTip()
    {
    }

    protected virtual PuppetPart? GetHandsSlot() => AnimationController.FindPart("hands");

    protected virtual bool ShouldPlaySoundOnAwatingCollection(RemovalType removalType) =>
        removalType == RemovalType.CollectedToHUD && AnimationController.Has(GetCollectionAnimationName());

    protected virtual string GetCollectionAnimationName() => "gather";

    protected virtual string GetActiveAnimationName() => "active";

    protected virtual void HideHands()
    {
        if (HandsSlot is { } hands) hands.Alpha = 0;
    }

    protected override bool IsElementReadyToAnimateMovement() => !IsAnimating && !IsUpdating;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        hasHandsVisible = true;
        HandsSlot = GetHandsSlot();
        // HideHands leaves the alpha at 0, so a view that is used again would stay without hands.
        if (HandsSlot is { } hands) hands.Alpha = 1;
        // Stored under the name that OnAwaitingCollection asks for, so an override of that name
        // carries the sound with it.
        SoundsForAnimations[GetCollectionAnimationName()] = ActivationClip;
    }

    protected override void OnSetElementInCage(ElementView elementView)
    {
        base.OnSetElementInCage(elementView);
        // An element that is no Treasure, or one without a colour, falls back to None.
        ColorReplacement.ReplaceColor((BaseElement as Treasure)?.GetColor() ?? ElementColor.None);
    }

    protected override void OnUnsetElementInCage(ElementView? elementView)
    {
        base.OnUnsetElementInCage(elementView);
        HideHands();
        MadeVisible();
    }

    protected override void OnAwaitingCollection(RemovalType removalType)
    {
        bool plays = ShouldPlaySoundOnAwatingCollection(removalType);
        HideHands();
        if (plays) PlayAnimation(GetCollectionAnimationName(), GetSoundForAnimation(GetCollectionAnimationName()));
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.Destroy) HideHands();
        base.OnWillBeRemoved(removalType);
    }

    protected override void OnSetIntoDynamicCollector()
    {
        // Looks the slot up itself, so hiding the hands does not rely on OnInit having found them.
        HandsSlot = GetHandsSlot();
        HideHands();
    }
}
