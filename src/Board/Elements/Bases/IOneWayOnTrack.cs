namespace Noxa.Switcher;

/// <summary>Faces the same way to the end of its road, and never turns back.</summary>
public interface IOneWayOnTrack : IElementOnTrack
{
    bool IElementOnTrack.CanChangeInnerDirection() => false;

    void IElementOnTrack.ChangeInnerDirection()
    {
    }

    void IElementOnTrack.UpdateDirection(ChainElement rail)
    {
    }
}
