using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Collected pieces fly here from the board.</summary>
public abstract class HudFlights : Component
{
    /// <summary>Only shows numbers: nothing flies.</summary>
    public bool UsedOnPopup;

    public GameBoardController? GameBoardController;

    protected readonly List<MoveData> movingToHud = [];

    private readonly HashSet<MoveData> removeMovingToHud = [];
    private Routine? flying;

    /// <summary>A flight has landed.</summary>
    public event MovementUpdate? ElementIsOnHud;

    /// <summary>A flight has left its cell.</summary>
    public event MovementUpdate? ElementStartedMovingToHud;

    /// <summary>What the views are told when they set off.</summary>
    protected abstract RemovalType WayOut { get; }

    protected abstract void RegisterHud(GameBoardController board);

    protected override void Start()
    {
        if (UsedOnPopup) return;
        if (GameBoardController.IsAlive()) RegisterHud(GameBoardController);
        else Logger.LogWarning($"{GetType().Name} starting without a GameBoardController reference.", this);
    }

    /// <summary>A level begins: whatever was under way is forgotten, and a skipped win may have stopped the flying.</summary>
    protected void BeginFlights()
    {
        movingToHud.Clear();
        removeMovingToHud.Clear();
        if (UsedOnPopup || flying is { IsDone: false }) return;
        flying = StartRoutine(TweenHelper.CollectingMovementRoutine(
            movingToHud, removeMovingToHud, scaleUp: true, OnLanded, OnSetOff, OnAllInAir,
            flight => ElementStartedMovingToHud?.Invoke(flight),
            OnPillowsSetOff, _ => SoundController.Say(Sounds.PieceCounted)));
    }

    protected virtual void OnSetOff(MoveData flight)
    {
        if (flight.ElementView is CageElementView { BaseElement: CageElement element } cage
            && cage.ShouldHideElementInCage() && element.ShouldUncage())
            GameBoardElements.HandleVisibilityOfCagedElement(cage, true);
        flight.ElementView!.WillBeRemoved(WayOut);
    }

    protected virtual void OnAllInAir()
    {
    }

    /// <summary>Plain pieces set off together; the first of them is given.</summary>
    protected virtual void OnPillowsSetOff(MoveData first)
    {
    }

    protected virtual void OnLanded(MoveData flight)
    {
        flight.ElementView!.CollectionFinished();
        ElementIsOnHud?.Invoke(flight);
    }
}
