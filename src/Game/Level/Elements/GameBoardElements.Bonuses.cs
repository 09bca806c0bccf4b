using System.Collections;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Bonuses appear, fire, and leave something behind.</summary>
public sealed partial class GameBoardElements
{
    public bool IsCreatingBonusElement { get; set; }

    /// <summary>The pieces that the bonus will take wait for it.</summary>
    public void LockPillowsForColorFeathers(List<ColorFeathersActivationData> activations)
    {
    }

    public void LockPillowsForMeteorCircle(List<MeteorCircleActivationData> activations)
    {
    }

    public IEnumerator ShootColorFeathersParticles(GameBoardStepData stepData)
    {
        yield break;
    }

    public IEnumerator SpawnMeteorsFromMeteorCircle(GameBoardStepData stepData)
    {
        yield break;
    }

    public IEnumerator ShootStellarCircleParticles(GameBoardStepData stepData)
    {
        yield break;
    }

    /// <summary>Shows the bonuses that a step has made.</summary>
    public IEnumerator CreateBonusElements(List<BonusCreationData> created)
    {
        foreach (var (_, bonus) in created)
            if (GetPillowForId(bonus.Id) is null) OnBonusSpawned(bonus, bonus.BoardPosition, onInit: true, requested: true);
        yield break;
    }

    public void HandleBonusOnElementActivation(Element movedElement, Element activatedElement, Position bonusPos, Position activatedPos)
    {
    }
}
