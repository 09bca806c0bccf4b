using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>The ways off the board: into a collector, to the goals, or gone on the spot.</summary>
public partial class ElementView
{
    private const float CollectionSpeed = 0.002f;

    private bool hasShattered, isVanishing;

    /// <summary>It flies off or shrinks away: its way decides its size, and whoever stood beside it goes on without it.</summary>
    protected bool HasSetOff => IsLeaving && (RemovedBy != RemovalType.Destroy || isVanishing);

    /// <summary>A goal asks for its kind, so it flies there when it goes.</summary>
    protected bool IsWanted => GameBoardController.GameState?.HasRequirement(Kind, BaseElement.Color) == true;

    /// <summary>When it is destroyed, its material is heard and flies off.</summary>
    protected virtual bool LeavesDebris => false;

    public void WillBeMatched() => OnWillBeMatched();

    /// <param name="removalType">How it will leave.</param>
    /// <param name="orderOffset">Its place among those that leave together: the first ones fly above the others.</param>
    public void AwaitingCollection(RemovalType removalType, int orderOffset)
    {
        if (MadeVisibleOnAwaitingCollection())
        {
            MadeVisible();
            SetElementOrder(orderOffset);
        }
        OnAwaitingCollection(removalType);
    }

    public void WillBeRemovedToCollector(CollectorCategory collectorCategory, ElementType collectorType) =>
        OnWillBeRemovedToCollector(collectorCategory, collectorType);

    /// <summary>It leaves now.</summary>
    public void WillBeRemoved(RemovalType removalType)
    {
        if (!IsLeaving && (removalType == RemovalType.Destroy || ShouldPlaySoundOnCollectionStarted())) Speak(Moment.Leave);
        (RemovedBy, IsLeaving) = (removalType, true);
        GatherClip ??= GetGatherClip();
        if (removalType != RemovalType.Destroy && ShouldPlaySoundOnCollectionStarted()) PlayAudioClip(GatherClip);
        OnWillBeRemoved(removalType);
    }

    /// <summary>Shards or dust, once. A view whose own motion breaks it earlier than it goes calls this itself.</summary>
    public void Shatter()
    {
        if (hasShattered || !LeavesDebris) return;
        hasShattered = true;
        Fabric.Break(this);
    }

    /// <summary>It begins to shrink away, or is taken off the board.</summary>
    public void Vanishing()
    {
        isVanishing = true;
        if (IsLeaving && RemovedBy == RemovalType.Destroy && SceneObject.Active) Shatter();
    }

    public void CollectionFinished() => OnCollectionFinished();

    public bool IsReadyToRemove() => IsExcused || IsElementReadyToRemove() && !IsLocked;

    /// <summary>Its successor may appear; asked only of views that go without shrinking.</summary>
    public virtual bool IsReadyToReplace() => true;

    /// <summary>How long it flies to a collector or to the goals.</summary>
    public virtual float GetCollectTimeNeeded(float distance) =>
        Math.Max(distance * CollectionSpeed, Flights.Gather?.LeastSeconds(distance) ?? 0);

    /// <summary>Flies into a collector on a way of its own.</summary>
    public virtual bool HasCustomGatherAnim() => Flights.Gather is not null;

    public virtual Vector3 GetMovementPositionForGatherInto(Vector3 startPos, Vector3 endPos, float progress)
    {
        var flights = Flights;
        if (flights.GatherScale != 1) Transform.LocalScale = flights.ScaleAt(1, flights.GatherScale, progress);
        return (flights.Gather ?? Curve.Straight).At(startPos, endPos, progress);
    }

    /// <summary>Leaves after its own delay instead of a tenth of a second after the one before.</summary>
    public virtual bool HasFixedCollectionDelay() => Flights.LeavesAtOnce;

    public virtual float GetFixedCollectionDelay() => 0;

    /// <summary>Seconds that it stays after it has arrived.</summary>
    public virtual float GetRemovalTime() => 0;

    /// <summary>Added to the end of a flight to the goals or to a place on the board.</summary>
    public virtual Vector3 GetGatherEndOffset() => default;

    public virtual Vector3 GetCollectorGatherStartOffset() => default;

    public virtual Vector3 GetCollectorGatherEndOffset() => default;

    public virtual AudioClip? GetGatherClip() => GatherClip;

    /// <summary>Shrinks before it goes, when it is destroyed.</summary>
    public virtual bool ShouldScaleToDeathOnRemoval() => true;

    /// <summary>Leaves feathers in its colour.</summary>
    public virtual bool ShouldShowDestroyParticles() => true;

    protected virtual bool IsElementReadyToRemove() => true;

    protected virtual bool MadeVisibleOnAwaitingCollection() => true;

    protected virtual bool ShouldPlaySoundOnCollectionStarted() => true;

    protected virtual void OnWillBeMatched()
    {
    }

    protected virtual void OnAwaitingCollection(RemovalType removalType)
    {
    }

    protected virtual void OnWillBeRemovedToCollector(CollectorCategory collectorCategory, ElementType elementType)
    {
    }

    protected virtual void OnWillBeRemoved(RemovalType removalType)
    {
    }

    protected virtual void OnCollectionFinished()
    {
    }
}
