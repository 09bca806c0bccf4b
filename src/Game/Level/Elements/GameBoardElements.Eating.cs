using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Pieces on gold are shot at and eaten by the matched ones.</summary>
public sealed partial class GameBoardElements
{
    private readonly HashSet<MoveData> elementsToAnimate = [];

    public void AddToShootPillowsCollectedByGoldTiles(Transform shooter, List<Transform> targets, ElementColor color, bool withDelay)
    {
    }

    public void StartShootingAnimating()
    {
    }

    public void EatPillowsCollectedByGoldTiles(ElementData eater, List<Transform> toEat, IReadOnlyCollection<ElementData> toEatData)
    {
    }

    public void StartEating(MovementUpdate? onMovementStarted, MovementUpdate? onMovementFinished)
    {
    }

    public void BlowIn(SceneObject pillow, bool playSound)
    {
        if (pillowsElementViews.TryGetValue(pillow, out var view)) view.PlayAnimation(PillowView.PillowAnimations.BlowIn, playSound);
    }
}
