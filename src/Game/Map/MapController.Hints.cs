using System.Numerics;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>The signs beside the pins, and on which side of its pin each stands.</summary>
public sealed partial class MapController
{
    private static readonly Vector3 HINT_SIDE_OFFSET = new(0.3f, 0, 0);


    /// <summary>Levels from which the booster machine makes another booster get a sign.</summary>
    public bool ShowTipsForSpecialBoosters;

    public Template? DefaultHint;
    public Template? DynamitHint;
    public Template? SBHintTemplate;
    public Template? FeatureTipTemplate;

    private readonly Dictionary<Level, Side> HintSides = [];

    public void SetHintSide(Level level, Side side) => HintSides[level] = side;

    /// <summary>How far whoever stands at the level's pin makes room for its sign.</summary>
    public Vector3 GetHintSideOffset(Level level) =>
        !HintSides.TryGetValue(level, out var side) ? Vector3.Zero : side == Side.Right ? HINT_SIDE_OFFSET : -HINT_SIDE_OFFSET;

    public int GetHindSidesCount() => HintSides.Count;

    public Template? GetTipTemplate(DynamicHintsEvent.Type type) => type switch
    {
        DynamicHintsEvent.Type.Element => DefaultHint,
        DynamicHintsEvent.Type.Dynamite => DynamitHint,
        DynamicHintsEvent.Type.Booster => SBHintTemplate,
        DynamicHintsEvent.Type.Feature => FeatureTipTemplate,
        _ => null,
    };
}
