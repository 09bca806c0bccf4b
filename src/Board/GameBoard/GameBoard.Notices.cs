/*
 * Declares the updates for type changers and target locks and the notice of current positions.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>
    /// UpdatePreCollectionMovementElements calls this with alsoInCages false, once its moves are
    /// done and the state is Moving.
    /// </summary>
    public void UpdateTypeChangerElements(bool alsoInCages) => throw new NotImplementedException();

    public void UpdateTargetLocks() => throw new NotImplementedException();

    public void UpdateTargetLock(ITargetLock targetLock) => throw new NotImplementedException();

    public void NotifyElementsAboutCurrentPosition(bool alsoInCages, bool onInit) => throw new NotImplementedException();
}
