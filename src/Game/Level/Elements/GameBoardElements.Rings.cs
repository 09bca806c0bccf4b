using System.Numerics;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>A swim ring shows its piece through a small hole, which a star on the same cell would cover.</summary>
public sealed partial class GameBoardElements
{
    private readonly Dictionary<SceneObject, BonusView> bonuses = [];
    private readonly Dictionary<SceneObject, DuckBouyView> rings = [];

    /// <summary>Once a frame, for ducks swim on and stars stay.</summary>
    private void KeepRingsClear()
    {
        foreach (var bonus in bonuses.Values) bonus.StandAside(IsUnderRing(bonus.Transform.LocalPosition));
    }

    private bool IsUnderRing(Vector3 place)
    {
        foreach (var ring in rings.Values)
        {
            var way = Vector3.Abs(ring.Transform.LocalPosition - place);
            if (way.X < BoardSpace.CellWidth / 2 && way.Y < BoardSpace.CellHeight / 2) return true;
        }
        return false;
    }
}
