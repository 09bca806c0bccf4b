using System.Collections;

namespace Noxa;

/// <summary>Movers that go to another element, take it and go on.</summary>
public sealed partial class GameBoardElements
{
    /// <summary>Plays the queued moves to their end.</summary>
    public IEnumerator CollectSpecialElements()
    {
        foreach (var move in specialMovingElements)
        {
            move.MovingObject!.Transform.LocalPosition = move.To;
            if (move.DestinationObject is { } taken) RemovePillow(taken);
        }
        specialMovingElements.Clear();
        yield break;
    }
}
