using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

public static class SettingsPopup
{
    [Scene("PopupSettings")]
    public static PopupPanel Build() => Popup("popup.settings.header",
            Column(16,
                Setting(Picture(Pictures.Interface.Sound, 80), "popup.settings.sound", Switch(isOn: true)),
                Setting(Picture(Pictures.Interface.Music, 80), "popup.settings.music", Switch(isOn: true)),
                Setting(Picture(Pictures.Interface.Bell, 80), "popup.settings.notifications", Switch()),
                Setting(Picture(Pictures.Interface.Globe, 80), "popup.settings.language",
                    BlueButton(Write("English", Lettering.OnBlue), Picture(Pictures.Interface.Chevron, 32)).Size(208, 80))),
            Row(16,
                PlainButton("popup.settings.account"),
                PlainButton("popup.settings.help")))
        .Closable()
        .At(360, 648).Height(768);

    private static Image Setting(Image picture, string name, Control control) => Inset(
            Row(24, picture, Say(name, Lettering.Label).Left().FillWidth(), control).Padding((24, 0)))
        .Height(112);
}
