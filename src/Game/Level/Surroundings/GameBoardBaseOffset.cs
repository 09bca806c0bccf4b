using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Places the board so that it keeps clear of what stands around it, and tells others where it is.</summary>
public sealed class GameBoardBaseOffset : PortraitFitter
{
    private const float InsetPixelsPerUnit = 200;

    [PerRun] private static GameBoardBaseOffset? instance;

    /// <summary>Where the board lies among the things of its screen.</summary>
    public Vector3 MobileOffset;

    public GameTipsController? TipsController;

    /// <summary>The middle of the board's nine by nine cells.</summary>
    public static Vector3 Offset
    {
        get
        {
            if (!instance.IsAlive()) return default;
            var place = instance.Transform;
            return place.LocalPosition + (place.ChildCount > 0 ? place.GetChild(0).LocalPosition : default);
        }
    }

    /// <summary>The middle of a cell in the world.</summary>
    public static Vector3 PlaceOf(Position cell) => Offset + BoardSpace.ToPoint(cell, TutorialStep.MaskWidth, TutorialStep.MaskWidth);

    public void UpdateBaseOffset()
    {
        int top = NotchConfigurator.GetSafeInsetTopInPixels(Orientation),
            bottom = NotchConfigurator.GetSafeInsetBottomInPixels(Orientation);
        Transform.LocalPosition = MobileOffset + new Vector3(0, (bottom - top) / InsetPixelsPerUnit, 0);
        if (TipsController.IsAlive()) TipsController.Clear();
    }

    protected override void Fit() => UpdateBaseOffset();

    protected override void OnEnable() => instance = this;

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }
}
