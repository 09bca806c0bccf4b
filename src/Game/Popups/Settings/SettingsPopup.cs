/*
 * Builds the settings popup: a column of settings, the login options, and a row with the account
 * and help buttons. The controls are made inside the SettingsConfigurator and then placed in the
 * rows, so the ones on screen are the ones it listens to. Setting gives each row the same shape.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

public static class SettingsPopup
{
    public const string Name = "PopupSettings";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var settings = new SettingsConfigurator
        {
            Sound = Switch().Named("Sound"),
            Music = Switch().Named("Music"),
            FullScreen = Switch().Named("FullScreen"),
            Calm = Switch().Named("Calm"),
            Language = BlueChoice().Named("Languages").Size(236, 80),
        };
        // Sound, music and full screen have options of their own beside the switch, which can
        // change the same setting; calm and language have a mere picture.
        return Popup("popup.settings.header",
                Column(16,
                    Setting(SoundOption(), "popup.settings.sound", settings.Sound),
                    Setting(MusicOption(), "popup.settings.music", settings.Music),
                    Setting(FullScreenOption(), "popup.settings.full_screen", settings.FullScreen),
                    Setting(Picture(Pictures.Interface.Calm, 80), "popup.settings.calm", settings.Calm),
                    Setting(Picture(Pictures.Interface.Globe, 80), "popup.settings.language", settings.Language)),
                LoginOptions(),
                Row(16,
                    PlainButton("popup.settings.account").Named("Account").With(new ButtonAction { Runs = ActionTemplates.ShowAccount }),
                    PlainButton("popup.settings.help").Named("Help").With(new ButtonAction { Runs = ActionTemplates.ShowHelp })))
            .Closable()
            .At(360, 660)
            .FilledBy(settings);
    }

    /// <summary>
    /// The name takes the width that picture and control leave and wraps within it, which keeps the
    /// controls at the right end.
    /// </summary>
    private static Image Setting(Component picture, string name, Control control) => Inset(
            Row(24, picture, Say(name, Lettering.Label).Wrap().Left().FillWidth(), control).Padding((24, 0)))
        .Height(112);
}
