using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>What lies behind a screen, continued over all that a wide window shows.</summary>
    /// <param name="picture">Fills the stage.</param>
    /// <param name="side">Seen beside the stage, when the picture itself doesn't suit.</param>
    public static Backdrop Backdrop(string picture, string? side = null) =>
        new SceneObject("Backdrop").Add<Backdrop>(it =>
            (it.Sprite, it.Side) = (Sprite(picture), side is null ? null : new(() => Sprite(side))));

    /// <summary>Brings the player's input to a screen's canvases, and measures what the device's edges take away.</summary>
    public static EventSystem Events() => new SceneObject("Events").Add<NoxaEventSystem>()
        .With(new RecordedInputModule()).With(new EventSystemActivator()).With(new NotchConfigurator());

    /// <summary>Fills its parent, but for what a device's upper and lower edge take away.</summary>
    public static RectTransform SafeArea(params ReadOnlySpan<Node> children)
    {
        var area = Make<RectTransform>("SafeArea").Fill().Containing(children);
        return area.With(new NotchFitter { UiRootRectTransform = area });
    }

    /// <summary>Where a screen's popups open: above everything that stands before it. It also covers the screen while one loads.</summary>
    public static RectTransform PopupPlace() => Make<RectTransform>("Popups").Fill().With(new PopupHost()).Containing(Indicator());
}
