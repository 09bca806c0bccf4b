using System.Numerics;
using Noxa.Switcher;

namespace Noxa.Animation;

/// <summary>Board and counters leave a won level before its stars come. In a level that begins anew in its place they are back.</summary>
internal sealed class Departure : Component
{
    private const float LeaveTime = 0.5f;

    /// <summary>What leaves, and how far, in its parent's space.</summary>
    public (Transform Part, Vector3 Way)[] Parts = [];

    private readonly List<Vector3> homes = [];
    private GameState? leftLevel;
    private float time;

    public void Leave()
    {
        Return();
        foreach (var (part, _) in Parts) homes.Add(part.LocalPosition);
        (leftLevel, time) = (GameBoardController.GameState, 0);
    }

    protected override void Update()
    {
        if (homes.Count == 0) return;
        if (GameBoardController.GameState is { } level && level != leftLevel)
        {
            Return();
            return;
        }
        if (time >= LeaveTime || PressMotion.IsCalm) return;
        time += Time.DeltaTime;
        for (int i = 0; i < homes.Count; i++)
            Parts[i].Part.LocalPosition = homes[i] + Parts[i].Way * TweenHelper.EaseInCubic(Math.Min(1, time / LeaveTime));
    }

    private void Return()
    {
        for (int i = 0; i < homes.Count; i++) Parts[i].Part.LocalPosition = homes[i];
        homes.Clear();
    }
}
