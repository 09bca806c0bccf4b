/*
 * Declares the calls for setting off and updating bonuses. The feather, meteor and stellar
 * activations each take the bonus and two caller-owned lists, data and bonusTiles; as they return
 * void, a result can reach the caller only through the objects passed in, the board's state or its
 * events. CheckForBonusesToActivate and UpdateBonuses answer with a bool instead.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public bool CheckForBonusesToActivate() => throw new NotImplementedException();

    public bool UpdateBonuses() => throw new NotImplementedException();

    /// <summary>
    /// The last four parameters are all bools side by side, so two swapped arguments would still
    /// compile; naming them at the call guards against that.
    /// </summary>
    public void CreateGoldTilesByBonus(
        GameBoardStepData stepData,
        Position start,
        Position direction,
        BonusElement bonus,
        bool reverseDirection,
        bool ignoreEmptyFields,
        bool fromBooster,
        bool activateAll) => throw new NotImplementedException();

    public void ColorFeathersActivation(
        BonusElement bonus,
        List<ElementColor> hudRequiredColors,
        List<ColorFeathersActivationData> data,
        List<Position> bonusTiles) => throw new NotImplementedException();

    public void MeteorCircleActivation(
        BonusElement bonus,
        List<MeteorCircleActivationData> data,
        List<Position> bonusTiles) => throw new NotImplementedException();

    public void StellarCircleActivation(
        BonusElement bonus,
        List<StellarCircleActivationData> data,
        List<Position> bonusTiles) => throw new NotImplementedException();

    public void UpdateMeteorCircleActivated() => throw new NotImplementedException();

    public void ActivateAllBonuses() => throw new NotImplementedException();

    public Position[] GetSquare(Position position) => throw new NotImplementedException();

    public Position[] GetCross(Position t) => throw new NotImplementedException();

    public int GetQuarterIndex(int x, int y) => throw new NotImplementedException();

    public List<ElementColor> GetRequiredColors(bool includeFinished) => throw new NotImplementedException();

    public void NotifyBonusOnElementActivation(
        Position bonusPos,
        Position elementPos,
        BonusElement bonus,
        Element element) => throw new NotImplementedException();
}
