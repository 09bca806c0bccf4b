/*
 * Declares how boosters and bonuses are asked onto the board: by an ElementType with an amount, by
 * exact positions and an axis, or as an array of PresetBooster. SpawnBoosterMachineBoosters
 * answers with a bool, while the other spawning calls return nothing.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public ElementType ModifyType(ElementType type) => throw new NotImplementedException();

    /// <summary>
    /// Since stepData defaults to null, a call may leave it out; null is a legal argument here,
    /// unlike in the calls that take a plain GameBoardStepData.
    /// </summary>
    public void SpawnBonus(
        ElementType bonus,
        BonusElement.BonusFullAxis axis,
        Position playerLastSwappedPosition,
        Position dir,
        bool isRespawning,
        int spawner,
        bool notify,
        GameBoardStepData? stepData = null) => throw new NotImplementedException();

    public void SpawnRandomBoosters(ElementType type, int amount, bool levelStart) => throw new NotImplementedException();

    public void RequestRandomBonusSpawn(
        ElementType type,
        int amount,
        bool spawnImmediate,
        bool fromBooster,
        bool asBooster) => throw new NotImplementedException();

    public void MoveToCenterAndActivateBooster(ElementType type) => throw new NotImplementedException();

    public void AddBoosterMachineBoosters(PresetBooster[] boostersPresets) => throw new NotImplementedException();

    public bool SpawnBoosterMachineBoosters() => throw new NotImplementedException();
}
