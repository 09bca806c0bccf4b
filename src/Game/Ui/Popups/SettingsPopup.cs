/*
 * Builds the settings popup from four rows and two buttons below them. The switches for sound and
 * music and the choice of language are created inside the SettingsConfigurator and then placed in
 * the rows, so the component on the panel holds the very controls that the player touches.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

public static class SettingsPopup
{
    public const string Name = "PopupSettings";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var settings = new SettingsConfigurator { Sound = Switch(), Music = Switch(), Language = Choice().Named("Languages").Size(208, 80) };
        return Popup("popup.settings.header",
                Column(16,
                    Setting(Picture(Pictures.Interface.Sound, 80), "popup.settings.sound", settings.Sound.Named("Sound")),
                    Setting(Picture(Pictures.Interface.Music, 80), "popup.settings.music", settings.Music.Named("Music")),
                    Setting(Picture(Pictures.Interface.Bell, 80), "popup.settings.notifications", Switch()),
                    Setting(Picture(Pictures.Interface.Globe, 80), "popup.settings.language", settings.Language)),
                Row(16,
                    PlainButton("popup.settings.account"),
                    PlainButton("popup.settings.help")))
            .Closable()
            .At(360, 648).Height(768)
            .With(settings);
    }

    /// <summary>
    /// The name takes the width left over, which keeps the controls of the rows in line at the far
    /// end.
    /// </summary>
    private static Image Setting(Image picture, string name, Control control) => Inset(
            Row(24, picture, Say(name, Lettering.Label).Left().FillWidth(), control).Padding((24, 0)))
        .Height(112);
}
