using System.Numerics;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Swim rings and houses show their piece through a small window, which a star on the same cell would cover.</summary>
public sealed partial class GameBoardElements
{
    private readonly Dictionary<SceneObject, BonusView> bonuses = [];
    private readonly HashSet<SceneObject> windows = [];

    /// <summary>Once a frame, for ducks and houses move on, and stars stay.</summary>
    private void KeepWindowsClear()
    {
        foreach (var bonus in bonuses.Values) bonus.StandAside(IsInWindow(bonus.Transform.LocalPosition));
    }

    private bool IsInWindow(Vector3 place)
    {
        foreach (var pillow in windows)
        {
            var way = Vector3.Abs(pillow.Transform.LocalPosition - place);
            if (way.X < BoardSpace.CellWidth / 2 && way.Y < BoardSpace.CellHeight / 2) return true;
        }
        return false;
    }
}
