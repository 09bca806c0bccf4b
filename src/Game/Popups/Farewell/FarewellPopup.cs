using Noxa.Animation;
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The end of the tale: the last level is won. It closes with the tune that it began with, and leads on into the night.</summary>
public static class FarewellPopup
{
    public const string Name = "PopupGameCompleted";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var way = new NightmareUnlockedConfigurator { ShowLevelPopup = ActionTemplates.PlayLevel };
        var guide = Figure(Pictures.Characters.Guide, 250).At(Corner.Bottom, 0, -110);
        bool hasNight = NightmareMode.instance is { IsSupported: true };
        var onwards = hasNight
            ? MainButton("popup.game_completed.button").Named("Play").Does(way.OnButtonAction).ClosesPopup()
            : MainButton("button.continue").Named("Play").ClosesPopup();
        return Popup("popup.game_completed.header",
                RoundWindow(Layers().Fill().With(new LandParade()), guide).Named("Window").Height(288),
                Explain(hasNight ? "popup.game_completed.description" : "popup.game_completed.by_day"), onwards.Size(520, 120))
            .Closable()
            .Beside(PopupEffects.Cheer(), MusicController.Build(Music.Start))
            .FilledBy(way);
    }
}
