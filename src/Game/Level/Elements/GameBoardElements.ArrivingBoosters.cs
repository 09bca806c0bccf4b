using Noxa.Animation;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Boosters and bonuses that are put on the board while it is played.</summary>
public sealed partial class GameBoardElements
{
    private ICustomSpawnAnimator? CustomSpawnAnimator;

    /// <summary>Fired by the board controller as soon as the board is ready for them.</summary>
    public List<BoosterType> BoostersToActivate { get; } = [];

    public void AttachCustomSpawnAnimator(ICustomSpawnAnimator animator) => CustomSpawnAnimator = animator;

    public void OnBoosterGenerated(Position from, Position to, Element generated, Element? landed) => ShowAtOnce(generated, to, generated is CageElement ? null : landed);

    public void OnBoosterBonusGenerated(Position from, Position to, Element bonus) => OnBonusSpawned(bonus, to, onInit: true, requested: false);

    public void OnBonusSpawned(Element element, Position position, bool onInit, bool requested)
    {
        OnPillowAdded(element, position, spawnImmediate: onInit);
        if (GetElementView(element.Id) is not BonusView bonus) return;
        spawnedBonuses[bonus.SceneObject] = bonus;
        bonus.SetZ(GetZInFrontOfMask());
        if (onInit && requested) bonus.Spawn();
    }
}
