/*
 * Declares the calls that tell elements about moves and activations, plus a lookup by ElementType.
 * The lookup returns positions, not elements, so a caller has to read the cell again to get at the
 * piece.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void NotifyAllElementsAboutPlayerMove() => throw new NotImplementedException();

    public void UpdateSingleActivatedElements() => throw new NotImplementedException();

    public void UpdateActivationDependantElements(bool onCollectMatches, bool onInit) => throw new NotImplementedException();

    public void MovesLeft(int moves) => throw new NotImplementedException();

    public List<Position> GetAllFieldsOfElementType(
        ElementType type,
        bool alsoInCages,
        bool withBonuses,
        BoardLayer layer) => throw new NotImplementedException();
}
