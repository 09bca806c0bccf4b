using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>The view of whatever holds another element in its cell. The board decides when something goes in or out.</summary>
public class CageElementView : AnimatedElementView
{
    /// <summary>They would hide what they hold, so it sits in front of them, this much smaller.</summary>
    private static readonly Dictionary<ElementType, float> Backdrops = new()
    {
        [ElementType.Aquarium] = 0.62f,
        [ElementType.Teleporter] = 0.72f,
        [ElementType.Cheese] = 0.72f,
        [ElementType.FairyWings] = 0.72f,
    };

    /// <summary>What was let out last.</summary>
    [NotCopied]
    public SceneObject? PreviouslyInCage { get; private set; }

    [NotCopied]
    public ElementView? ElementInCage { get; private set; }

    /// <summary>The held piece whose eyes close when the cage is collected.</summary>
    protected PillowView? Pillow { get; private set; }

    private bool IsBackdrop => SpeaksForItself && Backdrops.ContainsKey(BaseElement.Type);

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        if (SpeaksForItself && Backdrops.ContainsKey(key.Type)) Body!.GetComponent<ZOrdering>()!.SortingLayer = Layers.GamePlay;
    }

    public void SetElementInCage(ElementView? elementView)
    {
        ElementInCage = elementView;
        if (elementView is null) return;
        OnSetElementInCage(elementView);
        if (IsClosingEyesWhenCollected() && elementView is PillowView pillow) Pillow = pillow;
    }

    /// <summary>The view still knows what it held.</summary>
    public void UnSetElementInCage()
    {
        if (ElementInCage.IsAlive()) PreviouslyInCage = ElementInCage.SceneObject;
        OnUnsetElementInCage(ElementInCage);
    }

    /// <summary>Goes where the cage goes.</summary>
    private ElementView? carried;

    /// <summary>Where it stood when it carried its content last.</summary>
    private Vector3 carriedTo;

    /// <summary>Keeps its content until it leaves the board itself.</summary>
    public virtual bool ShouldUncageOnRemoval() => false;

    /// <summary>The content is seen through it.</summary>
    public virtual bool IsTransparent() => false;

    public virtual bool IsClosingEyesWhenCollected() => false;

    public virtual bool ShouldSetElementInCageAfterMove() => true;

    public virtual bool ShouldHideElementInCage() => false;

    public virtual bool ShouldUnHideElementInCageOnMoveAwaiting() => false;

    public virtual bool ShouldUnHideElementInCageOnMoveStarted() => false;

    public virtual bool ShouldCageOnSpawn() => true;

    protected override void LateUpdate() => Carry();

    protected override void OnFallingStarted(float timeNeeded) => PickUp();

    protected override void OnFallingFinished() => PutDown();

    protected override void OnMovementStarted() => PickUp();

    protected override void OnMovementIsFinished() => PutDown();

    protected override void OnInit(Element element)
    {
        (ElementInCage, PreviouslyInCage, Pillow, carried) = (null, null, null, null);
        base.OnInit(element);
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        base.OnWillBeRemoved(removalType);
        if (Pillow.IsAlive() && IsClosingEyesWhenCollected()) Pillow.CloseEyes();
    }

    /// <summary>Views with a class of their own know how they hold their content.</summary>
    protected virtual bool CarriesContent() => SpeaksForItself;

    protected virtual void OnShrinkElementInCage(ElementView? elementView) => elementView?.Shrink(GetShrinkScale(), GetShrinkDuration());

    protected virtual void OnUnShrinkElementInCage(ElementView? element) => element?.UnShrink(GetUnShrinkDuration());

    protected virtual Vector2 GetShrinkScale() => new(IsBackdrop ? Backdrops[BaseElement.Type] : 0.75f);

    protected virtual float GetShrinkDuration() => 0.25f;

    protected virtual float GetUnShrinkDuration() => 0.25f;

    protected virtual bool IsShrinkingElementInCage() => IsBackdrop;

    protected virtual void OnSetElementInCage(ElementView elementView)
    {
        if (IsShrinkingElementInCage()) OnShrinkElementInCage(elementView);
    }

    protected virtual void OnUnsetElementInCage(ElementView? elementView)
    {
        if (elementView.IsAlive() && IsShrinkingElementInCage()) OnUnShrinkElementInCage(elementView);
    }

    /// <summary>The board moves only the cage.</summary>
    private void PickUp()
    {
        carriedTo = Transform.LocalPosition;
        // One that comes from a generator lowers itself over what stands there.
        bool isHere = ElementInCage.IsAlive() && (ElementInCage.Transform.LocalPosition - carriedTo) is { X: 0, Y: 0 };
        carried = CarriesContent() && isHere && BaseElement is CageElement cage && cage.ElementInCage == ElementInCage!.BaseElement ? ElementInCage : null;
    }

    private void PutDown()
    {
        Carry();
        carried = null;
    }

    private void Carry()
    {
        if (!carried.IsAlive()) return;
        carried.Transform.LocalPosition += (Transform.LocalPosition - carriedTo) with { Z = 0 };
        carriedTo = Transform.LocalPosition;
    }
}
