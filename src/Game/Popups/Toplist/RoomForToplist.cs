using System.Numerics;

namespace Noxa;

/// <summary>
/// Lifts a popup as far as the top list below it needs, from the first frame on, so that nothing jumps when the scores come.
/// </summary>
public sealed class RoomForToplist : Component
{
    private const float Gap = 24;

    /// <summary>What stands above a panel has no more room than this.</summary>
    private const float MostForOthers = 56;

    public RectTransform Panel = null!;

    /// <summary>Belong to the panel, but stand beside it.</summary>
    public RectTransform[] Others = [];

    /// <summary>Sits where the top list comes, and leaves for it.</summary>
    public SceneObject? Audience;

    private float lifted;

    protected override void LateUpdate()
    {
        Audience?.Active = !ToplistConfigurator.IsPossible;
        var own = (RectTransform)Transform;
        float overlap = own.LocalPosition.Y + own.Rect.Y + own.Size.Y + Gap - (Panel.LocalPosition.Y + Panel.Rect.Y - lifted);
        float step = (ToplistConfigurator.IsPossible ? Math.Max(0, overlap) : 0) - lifted;
        if (Math.Abs(step) < 0.5f) return;
        float stepOfOthers = Math.Min(lifted + step, MostForOthers) - Math.Min(lifted, MostForOthers);
        lifted += step;
        Panel.AnchoredPosition += new Vector2(0, step);
        foreach (var other in Others) other.AnchoredPosition += new Vector2(0, stepOfOthers);
    }
}
