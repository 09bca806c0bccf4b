/*
 * Takes coins, clovers and special items from the board to their counters in two stages.
 * CollectElement starts the rise to the gathering line and parks the flight in
 * AwaitingAnimationFinish. When the rise ends, a coroutine waits until the view is ready and
 * passes the flight to the inherited movingToHud list, which the flying routine begun by
 * BeginFlights works through; OnLanded then raises the counter. Configure has to run as each level
 * begins, since it starts that routine and empties the shared state.
 */
using System.Collections;
using System.Numerics;
using Noxa.Animation;
using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>
/// Coins and items of the running events: each rises to a gathering point, lines up beside the others and flies to its counter. The board
/// doesn't wait for them.
/// </summary>
public sealed class LevelCollectiblesConfigurator : HudFlights
{
    private const float RiseTime = 0.6f, GrowTime = 0.4f, FlightTime = 0.6f;
    private const float StartScale = 0.35f;

    /// <summary>So many wait side by side; the next ones come before them.</summary>
    private const int PlacesInLine = 5;

    public CollectibleCounter Collectibles = null!;

    /// <summary>Where the first of them waits.</summary>
    public Transform ThruObject = null!;

    /// <summary>
    /// Flights still rising or waiting for their view, by piece. A key that is gone tells a late
    /// callback or coroutine that a new level has cleared the flight.
    /// </summary>
    private readonly Dictionary<SceneObject, MoveData> AwaitingAnimationFinish = [];
    private int coins, specialItems;

    protected override RemovalType WayOut => RemovalType.CollectedToBoard;

    public void Configure(bool hasCoins, bool hasSpecialItems, SpecialItems.ItemIcon icon)
    {
        AwaitingAnimationFinish.Clear();
        BeginFlights();
        coins = specialItems = 0;
        Collectibles.Configure(hasCoins, hasSpecialItems, icon);
        Collectibles.SceneObject.Active = hasCoins || hasSpecialItems;
    }

    public void CollectElement(ElementData element, SceneObject pillow, GameBoardStepData stepData, float delay)
    {
        var view = pillow.GetComponent<ElementView>()!;
        var offset = view.GetGatherEndOffset();
        AwaitingAnimationFinish[pillow] = new MoveData
        {
            MovingObject = pillow,
            ElementView = view,
            To = (GetCollectibleWorldPosition(element.Type) + offset) with { Z = BoardSpace.DepthInFront },
            Type = element.Type,
            Color = element.Color,
            Id = element.Id,
            BoardPosition = element.Position,
            Delay = delay,
        };
        // The new piece is already in the count, hence the minus one: the first gets place 0, the
        // fifth place 4, the sixth 5 % 5 = 0 again.
        var place = ThruObject.Position + offset + new Vector3((AwaitingAnimationFinish.Count - 1) % PlacesInLine, 0, 0);
        place.Z = BoardSpace.DepthInFront;
        // The rise is set up for X and Y, so the depth is set at once.
        pillow.Transform.Position = pillow.Transform.Position with { Z = place.Z };
        Scaler.Assign(pillow).Setup(pillow, 1, StartScale).XY().Time(GrowTime).StartAnimation();
        var rise = Mover.Assign(pillow).Setup(pillow, place).XY().Time(RiseTime);
        rise.OnAnimationEnd += OnAnimationEnd;
        rise.StartAnimation();
        view.AwaitingCollection(RemovalType.CollectedToHUD, 0);
    }

    protected override void RegisterHud(GameBoardController board) => board.RegisterCollectiblesHud(this);

    protected override void OnLanded(MoveData flight)
    {
        base.OnLanded(flight);
        UpdateCounter(flight.Type);
    }

    /// <summary>
    /// Other types get the zero vector and UpdateCounter ignores them, so a new kind of collectible
    /// needs a case in both.
    /// </summary>
    private Vector3 GetCollectibleWorldPosition(ElementType type) => type switch
    {
        ElementType.SpecialItem => Collectibles.SpecialItemImage.Transform.Position,
        ElementType.Coin or ElementType.Clover => Collectibles.CoinImage.Transform.Position,
        _ => default,
    };

    private void UpdateCounter(ElementType type)
    {
        // Clovers count as coins: both raise the same number.
        if (type is ElementType.Coin or ElementType.Clover) Show(Collectibles.CoinCounter, ++coins, Sounds.Coin);
        else if (type == ElementType.SpecialItem) Show(Collectibles.SpecialItemCounter, ++specialItems, Sounds.Card);
    }

    private static void Show(Text counter, int amount, string sound)
    {
        counter.Value = $"x{amount}";
        SoundController.Say(sound);
        if (!PressMotion.IsCalm) counter.GetComponent<Animator>()?.Play(HudMotions.Play);
    }

    private void OnAnimationEnd(SceneObject? pillow)
    {
        if (pillow.IsAlive() && AwaitingAnimationFinish.ContainsKey(pillow)) StartRoutine(AwaitElementReadyState(pillow));
    }

    private IEnumerator AwaitElementReadyState(SceneObject pillow)
    {
        var flight = AwaitingAnimationFinish[pillow];
        (flight.ElementView as ISpecialItem)?.GatherAnimationFinished();
        while (flight.ElementView.IsAlive() && !flight.ElementView.IsReadyToAnimateMovement()) yield return null;
        // The level may have begun anew meanwhile.
        if (!AwaitingAnimationFinish.Remove(pillow) || !pillow.IsAlive()) yield break;
        // The start is taken only now, because the rise has moved the piece since the flight was
        // made.
        flight.From = flight.Current = pillow.Transform.Position;
        (flight.TimeNeeded, flight.ToScale) = (FlightTime, Vector3.One);
        movingToHud.Add(flight);
    }
}
