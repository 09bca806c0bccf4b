/*
 * Declares the updates of elements on tracks, of locomotives and of chains. GetNextTrackPosition
 * and CalculateFieldsOnTrack take the element as well as the cell, so that the way can depend on
 * both.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void UpdateElementsOnTracks() => throw new NotImplementedException();

    public void ConnectLocomotives() => throw new NotImplementedException();

    public bool UpdateMovableOnTrackElements() => throw new NotImplementedException();

    public bool UpdateMoveableOnTrackElement(Element? e) => throw new NotImplementedException();

    public bool UpdateMovableOnTrack(Element e) => throw new NotImplementedException();

    public Position GetNextTrackPosition(IElementOnTrack onTrackElement, Position from) => throw new NotImplementedException();

    public int CalculateFieldsOnTrack(Position position, IElementOnTrack element) => throw new NotImplementedException();

    public bool IsChainOnBoard(ChainRoot chainRoot) => throw new NotImplementedException();
}
