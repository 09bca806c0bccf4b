/*
 * Builds the three popups around an episode's gate: completed, locked and unlocked. Each builder
 * creates a configurator, hands it the widgets that it will fill or move, and attaches it with
 * FilledBy; the episode itself is known only when that configurator runs. Completed and unlocked
 * share Celebrate, and all three get their landscape from Land. The out parameters write the new
 * background setter and title straight into the configurator's fields.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The passage from one episode to the next.</summary>
public static class EpisodePopups
{
    public const string Completed = "PopupEpisodeCompleted";
    public const string Locked = "PopupEpisodeLock";
    public const string Unlocked = "PopupEpisodeUnlocked";

    [Scene(Completed)]
    public static PopupPanel BuildCompleted()
    {
        var friend = Figure(Pictures.Elements.FoxLarge, 240).At(Corner.Middle, 0, 30);
        var configurator = new EpisodeCompletedConfigurator { Character = friend.Puppet };
        // The configurator both fills the popup and answers the share button. TrySendOGEpisode
        // reads the episode when pressed, so it shares the one that Configure has set.
        return Celebrate("popup.episode_completed.header", "popup.episode_completed.description",
            friend, configurator, configurator.TrySendOGEpisode, out configurator.Background, out configurator.Header)
            .Sounding(Sounds.FeatureNew);
    }

    [Scene(Unlocked)]
    public static PopupPanel BuildUnlocked()
    {
        // Only a point without size: each firework is placed at its origin and leans from there.
        var fireworks = Make<RectTransform>("Fireworks").Size(0, 0).At(Corner.Bottom);
        var gate = Figure(Pictures.Map.Gate, 260).At(Corner.Middle, 0, 30);
        var configurator =
            new EpisodeUnlockedConfigurator { Gate = gate.Puppet, FireworkParent = fireworks, FireworkTemplate = PopupEffects.Firework };
        return Celebrate("popup.episode_unlocked.header", "popup.episode_unlocked.description",
            Layers(gate, fireworks), configurator, configurator.TrySendOGEpisode, out configurator.Background, out configurator.Header)
            .Sounding(Music.JingleNewEpisode);
    }

    [Scene(Locked)]
    public static PopupPanel BuildLocked()
    {
        var gate = Figure(Pictures.Map.Gate, 280).At(Corner.Middle, 0, 20);
        var bar = Bar(44);
        // Each countdown looks for a Text on its own object, so it must be attached to the text
        // that it writes. The configurator gets the same two instances, to give them their level.
        var (time, percent) = (new EpisodeLockCountdown(), new EpisodeLockCountdownPercent { Bar = bar });
        var open = BuyButton(ActionTemplates.BuyForGold, out var key, Say("popup.episode_lock.open_now", Lettering.OnGreen)).Size(480, 112);
        (key.Product, key.PopupName, key.RunImmediately) = (ProductId.LevelUnlock, Locked, true);
        var configurator = new EpisodeLockCountdownConfigurator
        {
            CountdownTime = time,
            CountdownPerecent = percent,
            UnlockNowButton = key,
            Gate = gate.Puppet,
        };
        // The percentage stands inside the bar that its countdown moves.
        return Popup("popup.episode_lock.header",
                Land(out configurator.Background, gate),
                Say("popup.episode_lock.description", Lettering.Label with { Size = 34 }).Height(44),
                Write("", Lettering.Label with { Size = 64 }).With(time).Height(76),
                bar.Containing(Write("", Lettering.OnBlue with { Size = 30 }).With(percent).At(Corner.Middle)).Width(448),
                open)
            .Closable()
            .Beside(GoldCounter())
            .FilledBy(configurator)
            .With(new EpisodeUnlockAutoTrigger { EpisodeLockCountdown = configurator });
    }

    private static PopupPanel Celebrate(
        string title, string description, Component hero, PopupConfigurator configurator, System.Action tell,
        out EpisodeBackgroundSetter? land, out LocalizedText? header)
    {
        // The land is made while the arguments are evaluated, so the configurator already has its
        // background when FilledBy attaches it.
        var panel = Popup(title, Land(out land, hero), Explain(description),
                PictureButton(Pictures.Interface.Share, "story.share").Named("Story").Width(448).Does(tell).ClosesPopup().NeedsLogin(),
                Onwards())
            .FilledBy(configurator);
        header = panel.Title;
        return panel;
    }

    /// <summary>A window onto what stands on an episode's hills. Its sky reaches far above.</summary>
    private static Component Land(out EpisodeBackgroundSetter? background, Component hero)
    {
        // The picture keeps the screen's proportions: on a screen twice as high as wide it would
        // be 1156 high.
        const float width = 578, height = width * Screen.Height / Screen.Width, underground = 76;
        // At that height the offset is 76 - 578 = -502: the picture's middle lies above the
        // window's lower edge, and its lowest 76 units sink below it.
        var picture = Make<Image>("Land").Size(width, height).At(Corner.Bottom, 0, underground - height / 2);
        background = new EpisodeBackgroundSetter { Background = picture };
        return RoundWindow(picture.With(background), hero).Named("Window").Height(320);
    }
}
