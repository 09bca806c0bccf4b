/*
 * Brings boosters and bonuses onto a running board in two stages. The piece is made in its cell at
 * once but kept inactive, while ShowArrival hands a BoosterSpawnData to the attached animator.
 * When the animator reports its end, the figure is destroyed and the real piece becomes active and
 * moves from the figure's last place to its cell. A booster that works at once is destroyed by
 * that move, and its type may go into BoostersToActivate.
 */
using Noxa.Animation;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>
/// Boosters and bonuses that are put on the board while it is played: first each is shown large, then it takes its place.
/// </summary>
public sealed partial class GameBoardElements
{
    private ICustomSpawnAnimator? CustomSpawnAnimator;

    /// <summary>Fired by the board controller as soon as the board is ready for them.</summary>
    public List<BoosterType> BoostersToActivate { get; } = [];

    /// <summary>
    /// Needed before the first arrival: without an animator ShowArrival adds nothing, and no finish
    /// event comes to make the hidden piece active again.
    /// </summary>
    public void AttachCustomSpawnAnimator(ICustomSpawnAnimator animator)
    {
        CustomSpawnAnimator = animator;
        animator.OnAnimationFinish += OnBoosterCustomAnimationCompleted;
    }

    public void OnBoosterGenerated(Position from, Position to, Element generated, Element? landed)
    {
        // For a cage the landed element is dropped, so the later movement has nothing to destroy
        // in the cell.
        ShowArrival(generated, from, to, generated is CageElement ? null : landed);
        if (Show(generated, to, comesFlying: true) is { } view) view.SceneObject.Active = false;
    }

    public void OnBoosterBonusGenerated(Position from, Position to, Element bonus)
    {
        ShowArrival(bonus, from, to, null);
        // Not requested, so the bonus is placed without its Spawn call; it is about to be hidden.
        OnBonusSpawned(bonus, to, onInit: true, requested: false);
        if (GetPillowForId(bonus.Id) is { } pillow) pillow.Active = false;
    }

    public void OnBonusSpawned(Element element, Position position, bool onInit, bool requested)
    {
        OnPillowAdded(element, position, spawnImmediate: onInit);
        if (GetElementView(element.Id) is not BonusView bonus) return;
        bonus.SetZ(GetZInFrontOfMask());
        if (onInit && requested) bonus.Spawn();
    }

    private void ShowArrival(Element generated, Position from, Position to, Element? landed) =>
        CustomSpawnAnimator?.Add(new BoosterSpawnData(generated, from, to, BoosterSpawner.Make())
        {
            ToVec = BoardCoordinateTo3DPosition(to),
            Destroyed = landed,
        });

    private void OnBoosterCustomAnimationCompleted(ICustomSpawnElement element)
    {
        if (element is not BoosterSpawnData arrival) return;
        // Read before the figure is destroyed, since the piece's movement starts from here.
        var place = arrival.SpawnedAnimation.Transform.LocalPosition;
        arrival.SpawnedAnimation.SceneObject.Destroy();
        if (GetPillowForId(arrival.Generated.Id) is not { } pillow) return;
        pillow.Active = true;
        // The piece is set into its cell first; the movement then gets both ends, the figure's
        // place and this one.
        var cell = pillow.Transform.LocalPosition = BoardCoordinateTo3DPosition(arrival.To);
        SetPillowPositionToAnimate(new Movement(pillow, arrival.To, place, cell)
        {
            DestroyElement = arrival.Destroyed,
            DestroySelf = arrival.Generated is IOnBoardImmediateBooster,
            DestroyTargetAfterMove = arrival.Destroyed is { Type: not ElementType.None },
            OnMovementCompleted = () => HandleImmediateBooster(arrival),
        });
    }

    private void HandleImmediateBooster(BoosterSpawnData arrival)
    {
        // Runs when the movement ends. Other arrivals need nothing more, and of the immediate ones
        // GoldMixtureBooster alone is passed on.
        if (arrival.Generated is not IOnBoardImmediateBooster) return;
        if (arrival.Generated.Type == ElementType.GoldMixtureBooster) BoostersToActivate.Add(BoosterType.GoldMixture);
        else Logger.LogError("Booster not supported for immidiet activation!", this);
    }
}
