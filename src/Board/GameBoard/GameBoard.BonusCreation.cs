/*
 * Declares the signatures for creating bonuses from matches and from generators, with helpers that
 * take Match and Position values. GenerateBonusesFromMatches, GenerateBonusesFromGenerators and
 * BonusAlreadyCreated take the same kind of step data, so one GameBoardStepData can be handed
 * through all three.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void GenerateBonusesFromMatches(GameBoardStepData stepData, bool notify) => throw new NotImplementedException();

    public void GenerateBonusesFromGenerators(GameBoardStepData stepData) => throw new NotImplementedException();

    public Position FindLastMovedPosition(Match match) => throw new NotImplementedException();

    /// <summary>
    /// Static, so it has no board instance to read from and depends on the match lists passed in.
    /// The caller must be ready for null in shapedMatch.
    /// </summary>
    public static Position GetTShapedDirection(
        Match match,
        List<Match> matches,
        out Match? shapedMatch) => throw new NotImplementedException();

    public static Position GetLShapedDirection(
        Match match,
        List<Match> matches,
        out Match? shapedMatch) => throw new NotImplementedException();

    public static Position FindEqualPositionInMatches(Match m, Match s) => throw new NotImplementedException();

    public static Position InverseMatchDirection(Position matchDirection) => throw new NotImplementedException();

    public bool BonusAlreadyCreated(Position pos, GameBoardStepData stepData, bool notify) => throw new NotImplementedException();

    public void CreateStellarField() => throw new NotImplementedException();

    public bool UpdateGeneratorBonus(Element? element) => throw new NotImplementedException();
}
