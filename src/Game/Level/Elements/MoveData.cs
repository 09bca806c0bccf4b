using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

public delegate void MovementUpdate(MoveData move);

/// <summary>One movement or flight of a view, from its announcement to its end. Times are in seconds.</summary>
public class MoveData
{
    public SceneObject? MovingObject;

    /// <summary>The partner of a swap, or what the move goes into or onto.</summary>
    public SceneObject? DestinationObject;

    /// <summary>The cage that it leaves, or who made it.</summary>
    public SceneObject? StartObject;

    public ElementView? ElementView;

    /// <summary>Takes the moving view in when the move starts.</summary>
    public CageElementView? IntoCageElement;

    /// <summary>Lets the moving view go when the move starts.</summary>
    public CageElementView? FromCageElement;

    // Who moves, for those who ask when the view is gone.
    public ElementType Type;
    public ElementColor Color;
    public int Id;

    /// <summary>Shown in the moving view's place when that leaves, or destroyed when a generated view sets off.</summary>
    public Element? Replacement;

    public Vector3 From;
    public Vector3 Current;
    public Vector3 To;
    public Vector3 FromScale;
    public Vector3 ToScale;
    public Vector3 CurrentScale;

    /// <summary>The cell that it is about; a swap's start.</summary>
    public Position BoardPosition;

    public Switcher.View.ICollector? Collector;

    /// <summary>Where the piece ends, seen from the collector's mouth.</summary>
    public Vector3 BesideMouth;

    /// <summary>Hands the moving view out.</summary>
    public Switcher.View.IGenerator? Generator;

    /// <summary>In hundredths of a board unit.</summary>
    public float Distance => TweenHelper.CalculateDistanceInPixels(From, To);

    public float Progress;

    /// <summary>0 lets the view decide as it sets off: only then does it know whether it is pushed or goes by itself.</summary>
    public float TimeNeeded;

    public float Delay;

    /// <summary>How far the view was behind when this cell of its fall began.</summary>
    public Vector2 LagBefore;

    public bool IsSwap;
    public bool WasStarted;
    public bool WasGenerated;
    public bool IsDone;
    public bool WasLifted;
    public bool DecreasesAmount = true;
    public bool Spawning;

    /// <summary>The gold tile of this cell goes with the move.</summary>
    public Position? ClearTile;

    public bool DestroySelfAfterMove;
    public bool DestroyTargetAfterMove;
    public bool IsCageJump;

    /// <summary>The view knows that it will move.</summary>
    public bool WasNotified;

    public System.Action? OnMovementCompleted;

    public SwapAnimation? SwapAnimationObject;

    /// <summary>Aims at its collector's mouth, which may open or leap while the piece is on its way.</summary>
    public void FollowMouth()
    {
        if (Collector is null || DestinationObject is not { ActiveInHierarchy: true } collector) return;
        var mouth = (Collector as ICollectorWithGatherOffset)?.GetCollectorGatherOffset() ?? default;
        To = (collector.Transform.Position + mouth + BesideMouth) with { Z = From.Z };
    }
}

/// <summary>The landing of an element that covers several cells.</summary>
public sealed class BigElementMoveData : MoveData
{
    public List<SceneObject>? DestinationObjects;
}
