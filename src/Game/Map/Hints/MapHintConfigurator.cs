using System.Numerics;

namespace Noxa;

/// <summary>A sign beside a level's pin: it shows what the level brings.</summary>
public class MapHintConfigurator : Component
{
    /// <summary>The icon leaves so much of the sign free.</summary>
    private const float ICON_SCALE_MULTIPLIER = 0.75f;

    /// <summary>A sign to the left of its pin stands its own width further away.</summary>
    private const float LeftShift = -0.84f;

    public SceneObject LeftArrow = null!;
    public SceneObject RightArrow = null!;
    public SpriteRenderer IconRenderer = null!;
    public SpriteRenderer BackgroundRenderer = null!;

    /// <summary>Holds all that is seen.</summary>
    public Transform Body = null!;

    public Level Level;

    /// <summary>On which side of the sign its pin is.</summary>
    public Side ArrowPosition;

    /// <summary>From the sign's middle.</summary>
    public Vector2 WayToPin;

    protected Sprite? Icon { get; set; }

    private bool Configured;

    public virtual void Configure(string key) => Icon = HintsToIconsMap.Shipped.GetSprite(key);

    public void Refresh()
    {
        if (!Configured) FitIcon();
        LeftArrow.Active = ArrowPosition == Side.Left;
        RightArrow.Active = ArrowPosition == Side.Right;
        Body.LocalPosition = new Vector3(ArrowPosition == Side.Left ? 0 : LeftShift, 0, 0);
        if (Math.Abs(WayToPin.Y) > Math.Abs(WayToPin.X)) PointUpOrDown((ArrowPosition == Side.Left ? LeftArrow : RightArrow).Transform);
    }

    /// <summary>A sign that had to step aside may stand over or under its pin.</summary>
    private void PointUpOrDown(Transform arrow)
    {
        float reach = arrow.LocalPosition.Length();
        arrow.LocalPosition = new Vector3(0, MathF.CopySign(reach, WayToPin.Y), 0);
        arrow.LocalRotation = WayToPin.Y > 0 ? 180 : 0;
    }

    private void FitIcon()
    {
        if (Icon is null || BackgroundRenderer.Sprite is not { } background)
        {
            Logger.LogWarning($"The sign at level {Level} has nothing to show.", this);
            return;
        }
        // What pieces hold is drawn small and aside: only the thing itself counts.
        var (filled, full) = (Icon.Filled, Icon.Size);
        var room = background.Size / (full * new Vector2(filled.Width, filled.Height)) * ICON_SCALE_MULTIPLIER;
        float scale = Math.Min(room.X, room.Y);
        IconRenderer.Sprite = Icon;
        IconRenderer.Transform.LocalScale = new Vector3(scale, scale, 1);
        IconRenderer.Transform.LocalPosition = new Vector3((Icon.Pivot - filled.Center) * full * scale, 0);
        Configured = true;
    }
}
