using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// What the player sees of one element. The board tells it what is about to happen through its public calls and waits for its answers;
/// the view reacts in the hooks behind them and never changes the board. Views are used again: whatever a view remembers of an element,
/// it sets anew in <see cref="OnInit"/>.
/// </summary>
public partial class ElementView : Component, IPoolable, ITipElementView
{
    /// <summary>Sounds when the piece sets off to be collected.</summary>
    public AudioClip? GatherClip;

    [NotCopied]
    public Element BaseElement { get; private set; } = null!;

    /// <summary>On its way out: swaps and landings take no notice of it any more.</summary>
    [NotCopied]
    public bool IsCurrentlyCollected { get; set; }

    /// <summary>The board waits while any view says so.</summary>
    public virtual bool IsUpdating => IsLocked;

    /// <summary>The board has waited for it in vain, and goes on without it.</summary>
    [NotCopied]
    public bool IsExcused { get; set; }

    public bool HoldsTheBoard => IsUpdating && !IsExcused;

    /// <summary>Held by a bonus that is about to take it: it neither moves nor goes.</summary>
    protected internal bool IsLocked { get; protected set; }

    /// <summary>It was told that it goes.</summary>
    internal bool IsLeaving { get; private set; }

    /// <summary>How often it has gone back to its pool: who remembers a view can tell whether it still shows the same element.</summary>
    internal int Life { get; private set; }

    /// <summary>The rules blank an element as they take it off the board, which is before its view leaves.</summary>
    internal ElementType Kind => BaseElement.Type == ElementType.None ? PoolKey.Type : BaseElement.Type;

    /// <summary>
    /// The rules gild and hit at once, the screen takes its time: gold of the present step may still reach this cell. Once all of it lies,
    /// there is nothing to wait for any more: boosters and bonuses also hit where no gold is seen to come.
    /// </summary>
    [NotCopied]
    protected internal bool IsGoldComing { get; private set; }

    protected RemovalType RemovedBy { get; private set; } = RemovalType.Destroy;

    protected ElementKey PoolKey { get; set; }

    public ElementKey GetPoolKey() => PoolKey;

    /// <summary>Fills in what the view's look is made of: called once, while the object still floats.</summary>
    public virtual void Furnish(ElementKey key)
    {
    }

    public void SetElement(Element element)
    {
        PoolKey = new ElementKey(element.Type, element.Color);
        BaseElement = element;
        UpdateSortingLayer(element);
        if (element.WasCreatedFromGenerator && SpawnScale != 1) Transform.LocalScale = new Vector3(new Vector2(SpawnScale), 1);
        OnInit(element);
    }

    /// <summary>Once a frame, for all views but those of plain pieces.</summary>
    /// <param name="isOnBoard">The element still has a cell.</param>
    /// <param name="isGoldComing">See <see cref="IsGoldComing"/>.</param>
    public void UpdateElement(bool isOnBoard, bool isGoldComing = false)
    {
        IsGoldComing = isGoldComing;
        if (SceneObject.Active) OnUpdate(isOnBoard);
    }

    public void FreezeCollection() => IsLocked = true;

    public void UnFreezeCollection() => IsLocked = false;

    public void PoolSpawn() => OnObjectSpawn();

    public void PoolReset()
    {
        IsCurrentlyCollected = IsLocked = IsExcused = IsLeaving = hasShattered = isVanishing = false;
        RemovedBy = RemovalType.Destroy;
        Life++;
        LagBehind(default);
        Transform.LocalScale = Vector3.One;
        OnObjectDestroy();
    }

    /// <summary>It shows what a collector wants, inside of that collector.</summary>
    public void SetIntoDynamicCollector() => OnSetIntoDynamicCollector();

    public void Cloned(ElementView clone) => OnCloned(clone);

    public void ActivatedByOther() => OnActivatedByOther();

    public void GoldTileCreated() => OnGoldTileCreation();

    public void GoldTileCreatedFromDirection() => OnGoldTileCreationFromDirection();

    public void Shrink(Vector2 scale, float duration)
    {
        if (IsShrinkingAllowed()) OnShrink(scale, duration);
    }

    public void UnShrink(float duration)
    {
        if (IsShrinkingAllowed()) OnUnShrink(duration);
    }

    /// <summary>Its animator may sleep on an object that is shown later.</summary>
    public virtual bool LookAlsoForInactiveAnimator() => false;

    public virtual void SetupForTip()
    {
    }

    public virtual void SetupForTip(bool additionalElement)
    {
    }

    public virtual void ActivateByTip()
    {
    }

    public virtual void ResetActivationByTip()
    {
    }

    protected override void Awake()
    {
        FindSortingComponents();
        OnAwake();
    }

    protected virtual void OnAwake()
    {
    }

    protected virtual void OnInit(Element element)
    {
    }

    protected virtual void OnUpdate(bool isOnBoard)
    {
    }

    protected virtual void OnObjectSpawn() => Transform.LocalScale = Vector3.One;

    protected virtual void OnObjectDestroy()
    {
    }

    protected virtual void OnCloned(ElementView clone)
    {
    }

    protected virtual void OnSetIntoDynamicCollector()
    {
    }

    protected virtual void OnActivatedByOther()
    {
    }

    protected virtual void OnGoldTileCreation()
    {
    }

    protected virtual void OnGoldTileCreationFromDirection()
    {
    }

    protected virtual bool IsShrinkingAllowed() => true;

    protected virtual void OnShrink(Vector2 shrinkScale, float shrinkDuration)
    {
    }

    protected virtual void OnUnShrink(float shrinkDuration)
    {
    }
}
