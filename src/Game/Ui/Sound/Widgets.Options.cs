/*
 * Builds the square option buttons. Sound and music share the overload that adds a hidden mark and
 * an OptionController, whose toggle runs on a click and whose listening to the options shows or
 * hides the mark. The full-screen button has no mark and brings its own button class instead.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>Pictures that switch a setting of the game by a press.</summary>
public static partial class Widgets
{
    private const float OptionSize = 80;

    public static Button SoundOption() => Option(Pictures.Interface.Sound, new SoundOptionController(), it => it.ToggleSoundEnabled());

    public static Button MusicOption() => Option(Pictures.Interface.Music, new MusicOptionController(), it => it.ToggleMusicEnabled());

    public static Button FullScreenOption() => Option<FullScreenOptionButton>(Pictures.Interface.Display);

    /// <summary>Crossed out while the setting is off.</summary>
    private static Button Option<T>(string picture, T option, Action<T> toggle) where T : OptionController =>
        Option<Button>(picture, Picture(Pictures.Interface.Close, 40).Named("Disabled").At(Corner.BottomRight, -12, -12).Asleep())
            .With(option).Does(() => toggle(option));

    /// <summary>
    /// OptionController looks for "Image/Disabled" below its object, so the picture must keep the
    /// name Image and hold the mark directly.
    /// </summary>
    private static Button Option<TButton>(string picture, params ReadOnlySpan<Node> marks) where TButton : Button, new() =>
        Make<TButton>("Option").Size(OptionSize, OptionSize).With(new PressMotion())
            .Containing(Picture(picture, OptionSize).Named("Image").Containing(marks));
}
