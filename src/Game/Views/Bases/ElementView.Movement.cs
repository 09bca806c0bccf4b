using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Moves, swaps and falls. Distances are in hundredths of a board unit, times in seconds.</summary>
public partial class ElementView
{
    /// <summary>Seconds for a hundredth of a unit: more is slower.</summary>
    public const float MovementSpeed = 0.0017f;

    /// <summary>Where it is drawn while it falls, seen from its place.</summary>
    [NotCopied]
    public Vector2 Lag { get; private set; }

    protected virtual Flights Flights => new();

    protected virtual Curve Route => Curve.Straight;

    /// <summary>Its size as it leaves its generator.</summary>
    internal virtual float SpawnScale => Flights.SpawnScale;

    /// <summary>It will be seen soon, and fly there.</summary>
    /// <param name="target">In the board's space.</param>
    public virtual void LookTo(Vector3 target)
    {
    }

    public void SetMovementTarget(Vector3 target) => OnSetMovementTarget(target);

    public void AwaitingMove() => OnAwaitingMove();

    public void AwaitingSwap() => OnAwaitingSwap();

    public void AwaitingGenerationMove() => OnAwaitingGenerationMove();

    public void MovementStarted()
    {
        if (ForceVisibilityOnMovement()) MadeVisible();
        Speak(Moment.Move);
        OnMovementStarted();
    }

    public void MovementIsFinished()
    {
        RestoreOriginalSortingLayer();
        OnMovementIsFinished();
    }

    public void GenerationMovementStarted()
    {
        if (ForceVisibilityOnMovement()) MadeVisible();
        if (Flights.CrossesPanels) RaiseTo(Layers.UI);
        OnGenerationMovementStarted();
    }

    public void GenerationMovementFinished()
    {
        RestoreOriginalSortingLayer();
        if (Flights.SpawnScale != 1) Transform.LocalScale = Vector3.One;
        Speak(Moment.Land);
        OnGenerationMovementFinished();
    }

    public void SwapStarted() => OnSwapStarted();

    public void SwapIsFinished() => OnSwapIsFinished();

    public void LagBehind(Vector2 way)
    {
        if (way == Lag) return;
        bool begins = Lag == default;
        Lag = way;
        ShowLag(begins);
    }

    public void FallingStarted(float timeNeeded) => OnFallingStarted(timeNeeded);

    public void FallingFinished() => OnFallingFinished();

    public bool IsReadyToAnimateMovement() => IsExcused || IsElementReadyToAnimateMovement() && !IsLocked;

    public virtual bool IsReadyToAnimateSwapMovement() => Flights.SwapsAlways || IsReadyToAnimateMovement();

    public virtual bool IsReadyToAnimateMovementAfterGeneration() => true;

    /// <summary>A flight ends only when it has arrived and this is true.</summary>
    public virtual bool IsReadyToFinishMovement() => true;

    /// <summary>A swap waits until this partner is ready for it, too.</summary>
    public virtual bool IsBlockingSwapMovement() => true;

    public virtual float GetMovementTimeNeeded(float distance) => distance * MovementSpeed;

    public virtual Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress) => Route.At(startPos, endPos, progress);

    public virtual Vector3 GetMovementPositionForSpawn(Vector3 startPos, Vector3 endPos, float progress)
    {
        var flights = Flights;
        if (flights.SpawnScale != 1) Transform.LocalScale = flights.ScaleAt(flights.SpawnScale, 1, progress);
        return flights.Spawn?.At(startPos, endPos, progress) ?? GetMovementPosition(startPos, endPos, progress);
    }

    /// <summary>How long it flies from its generator to its cell.</summary>
    public float GetSpawnTimeNeeded(float distance) =>
        Math.Max(Flights.SpawnSeconds ?? distance * MovementSpeed, (Flights.Spawn ?? Route).LeastSeconds(distance));

    public virtual Vector3 GetSpawnStartOffset() => new(Flights.SpawnOffset, 0);

    public virtual Vector3 GetSpawnEndOffset() => default;

    /// <summary>It flies in from outside of its cell.</summary>
    public virtual void GeneratedFromBoard()
    {
    }

    protected virtual bool IsElementReadyToAnimateMovement() => true;

    /// <summary>Does it rise above the other pieces while it moves?</summary>
    protected virtual bool ForceVisibilityOnMovement() => true;

    protected virtual void OnSetMovementTarget(Vector3 to)
    {
    }

    protected virtual void OnAwaitingMove()
    {
    }

    protected virtual void OnAwaitingSwap()
    {
    }

    protected virtual void OnAwaitingGenerationMove()
    {
    }

    protected virtual void OnMovementStarted()
    {
    }

    protected virtual void OnMovementIsFinished()
    {
    }

    protected virtual void OnGenerationMovementStarted() => OnMovementStarted();

    protected virtual void OnGenerationMovementFinished() => OnMovementIsFinished();

    protected virtual void OnSwapStarted()
    {
    }

    protected virtual void OnSwapIsFinished()
    {
    }

    protected virtual void ShowLag(bool begins)
    {
    }

    protected virtual void OnFallingStarted(float timeNeeded)
    {
    }

    protected virtual void OnFallingFinished()
    {
    }
}
