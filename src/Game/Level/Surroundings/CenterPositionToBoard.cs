using System.Collections;

namespace Noxa;

/// <summary>Places an object in the middle of the board, as soon as that knows where it is.</summary>
public sealed class CenterPositionToBoard : Component
{
    public BoardControllerReference? BoardReference;

    public IEnumerator CenterToBoard()
    {
        yield return Wait.EndOfFrame;
        if (BoardReference?.GetController() is { } board) Transform.Position = board.GetCenter(local: false);
    }

    protected override void OnEnable() => StartRoutine(CenterToBoard());
}
