/*
 * Builds the two scenes that end a level, won and lost. BuildWon and BuildFailed make pictures and
 * texts, hand them to a configurator as references and stack them in a panel; the configurator
 * later fills them from the level's result. Frames of PopupFrameCustomizer count from 1 here: the
 * first flag of a custom stands for normal play, the second for a nightmare. CoinsRow serves both
 * scenes, and the stars, the nightcap and the rays share 360 as their middle.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>How a level ended.</summary>
public static class LevelResultPopups
{
    public const string Won = "PopupLevelWon";
    public const string Failed = "PopupLevelFailed";

    /// <summary>
    /// The stars and the nightcap are placed at heights from 204 to 256, and so above the panel
    /// that hangs here.
    /// </summary>
    private const float Top = 448;

    [Scene(Won)]
    public static PopupPanel BuildWon()
    {
        var score = Write("0", Lettering.Score with { Size = 104 }).Height(112);
        // The new best, the best score and the hat share one row, and LevelWonConfigurator shows
        // at most one of them: a nightmare has neither kind of best, and normal play has no hat.
        var newBest = Tag(Say("popup.level_won.new_best", Lettering.Plain with { Size = 28 }), Palette.Alarm).Height(46);
        var best = Say("popup.level_won.best", Lettering.Caption, "0").Height(46);
        var hat = Row(8, Picture(Pictures.Interface.Nightcap, 56), Write("+1", Lettering.Label with { Size = 44 })).Named("Hat").Hug();
        var coins = CoinsRow(out var extra);
        var feathers = PopupEffects.FeatherBurst();
        // Left to right, because StarShow lights them from the front of the array: two stars won
        // light the left and the middle one. The outer two lie 204 to either side of 360.
        RectTransform[] stars = [Star(200, 156, 256), Star(272, 360, 204), Star(200, 564, 256)];
        var row = Make<RectTransform>("Stars").Fill()
            .Containing(Missed(stars[0]), Missed(stars[1]), Missed(stars[2])).Containing(stars[0], stars[1], stars[2]);
        var nightcap = Picture(Pictures.Interface.Nightcap, 280).Named("Nightcap").At(360, 236);
        var configurator = new LevelWonConfigurator
        {
            NewBest = newBest.SceneObject,
            BestScoreText = best.GetComponent<LocalizedText>(),
            GotHatCounter = hat.SceneObject,
            CoinsProgress = coins,
            ExtraCoinsIcon = extra,
            ShareToggle = StoryChoice(),
            SwitchToMap = ActionTemplates.ToMap,
            LoadNextLevel = ActionTemplates.StartLevel,
            FrameChanger =
                new PopupFrameCustomizer { Customs = [new(row.SceneObject, true, false), new(nightcap.SceneObject, false, true)] },
        };
        // Continue is given no action here; it carries a CloseButtonConfigurator, and
        // OnButtonClose reaches it through ConfigureCloseButtons in LevelWonConfigurator.
        var panel = Popup("popup.level_won.header",
                Column(Say("popup.level_won.score", Lettering.Caption with { Size = 32 }).Height(40), score,
                    Row(newBest, best, hat).Align(Align.Center).Height(56)),
                coins,
                Row(16, MainButton("button.continue").Named("Continue").Size(448, 120).With(new CloseButtonConfigurator()),
                    configurator.ShareToggle).Align(Align.Center))
            .With(configurator.FrameChanger)
            .FilledBy(configurator);
        // The title exists once the panel does, so the header is linked after it.
        configurator.Header = panel.Title;
        panel.HangingAt(Top);
        configurator.Stars = new StarShow { Stars = [.. stars.Select(star => star.SceneObject)], Feathers = feathers, Score = score };
        var audience = Audience();
        panel.Behind(Sky(), audience).Beside(row, nightcap, feathers.At(360, 204));
        configurator.Toplist = ToplistPanel.Below(panel, row, nightcap.RectTransform);
        // Relies on ToplistPanel.Below having put a RoomForToplist on its panel; without one this
        // line throws.
        configurator.Toplist.GetComponent<RoomForToplist>()!.Audience = audience.SceneObject;
        return panel.With(configurator.Stars);
    }

    [Scene(Failed)]
    public static PopupPanel BuildFailed()
    {
        var reason = Explain("popup.level_failed.reason1");
        // Six is the number of pictures HeartRow has to work with; LevelFailedConfigurator passes
        // it the lives and their maximum later.
        var hearts = Enumerable.Range(0, 6).Select(_ => Picture(Pictures.Interface.Heart, 64)).ToArray();
        // Level and ForceBackToMap stay unset, since LevelFailedConfigurator fills them right
        // before it calls PlayAgain.
        var again = new PlayAgainButtonController { OnPlayAgain = ActionTemplates.PlayLevel, OnBackToMap = ActionTemplates.ToMap };
        var configurator = new LevelFailedConfigurator
        {
            ReasonText = reason.GetComponent<LocalizedText>(),
            Hearts = new HeartRow { Hearts = hearts },
            PlayAgainButton = again,
            CoinsProgress = CoinsRow(out _),
            CloseAction = ActionTemplates.AfterLoss,
            RestoreSBMAction = ActionTemplates.OfferMachineRestore,
            AskForItemAction = ActionTemplates.SuggestAskingTeam,
            AmuletRewardAction = ActionTemplates.OfferAmulet,
            ShowOTPopupAction = ActionTemplates.ShowTeam,
        };
        // The nightmare ball starts asleep and the cloud awake, which matches frame 1 until the
        // customizer switches.
        var (cloud, nightmare) = (Figure(Pictures.Interface.CloudSad, 240), Picture(Pictures.Interface.NightmareBall, 200).Asleep());
        configurator.FrameChanger =
            new PopupFrameCustomizer { Customs = [new(cloud.SceneObject, true, false), new(nightmare.SceneObject, false, true)] };
        // The team button is stored on the configurator in the midst of this call; OnTeamButton
        // counts on OTButton being set, so the assignment must stay.
        var panel = Popup("popup.level_failed.header",
                cloud, nightmare, reason, Row(4, [.. hearts]).Align(Align.Center).With(configurator.Hearts), configurator.CoinsProgress,
                MainButton("button.retry").Named("Again").Size(448, 120).Does(configurator.OnPlayAgainButton).With(again),
                configurator.OTButton = AskTeamButton(configurator.OnTeamButton).At(Corner.TopRight, -110, 190))
            .Closable()
            .With(configurator.FrameChanger);
        (configurator.Header, configurator.Toplist) = (panel.Title, ToplistPanel.Below(panel));
        return panel.FilledBy(configurator);
    }

    /// <summary>Asleep until a level has held coins.</summary>
    private static CoinsProgressConfigurator CoinsRow(out SceneObject extraSign)
    {
        var (coin, gift) = (Picture(Pictures.Interface.Coin, 92).Named("Coin"), CoinsPrize(88));
        var gathered = Write("+0", Lettering.Label with { Size = 48 });
        var tally = new TallyBar { Bar = Bar(), Numbers = Write("", Lettering.Caption) };
        var extra = Badge(Write("+", Lettering.Plain with { Size = 34 }), Pictures.Interface.BadgeGreen).Named("Extra").Asleep();
        var row = Inset(
            coin.At(62, 64), extra.At(96, 26), gathered.Size(112, 64).At(168, 64),
            tally.Numbers.Size(240, 40).At(356, 38), tally.Bar.Size(264, 36).At(364, 80), gift.At(520, 64)).Named("Coins").Height(128)
                .Asleep();
        // BuildWon passes the sign on as ExtraCoinsIcon, which LevelWonConfigurator can wake;
        // BuildFailed discards it, so nothing there wakes the sign.
        extraSign = extra.SceneObject;
        var progress = new CoinsProgressConfigurator
        {
            CoinsFrame = row.SceneObject, CoinsProgress = tally, CoinsGatheredText = gathered, GatherAnimSource = coin,
            PrizeSwitcher = gift,
        };
        // Both components live on the row itself, which is also handed over as CoinsFrame so that
        // the sleeping row can be reached.
        row.With(tally).With(progress);
        return progress;
    }

    private static RectTransform Star(float size, float x, float y) =>
        Picture(Pictures.Interface.StarWon, size).Named("Star").At(x, y).RectTransform;

    /// <summary>Marks the place of a star.</summary>
    private static Image Missed(RectTransform star)
    {
        // A little smaller than its star: a star of 200 gets a place of 184.
        var place = Picture(Pictures.Interface.StarEmpty, star.SizeDelta.X * 0.92f).Color(Color.White.WithAlpha(0.55f));
        (place.RectTransform.AnchorMin, place.RectTransform.AnchorMax) = (star.AnchorMin, star.AnchorMax);
        // The position is measured from the anchors, so both are copied; with other anchors the
        // same numbers would land elsewhere.
        place.RectTransform.AnchoredPosition = star.AnchoredPosition;
        return place;
    }

    /// <summary>Takes the place of the level: a violet evening with rays and feathers, and friends who look in from below.</summary>
    private static RectTransform Sky() => Make<RectTransform>("Sky").Fill().Containing(
        Area(Art.Find(Pictures.Screens.BgStartSide), Color.White).Continue().With(new WindowCover()),
        Area(Palette.DeepViolet.WithAlpha(0.45f)).With(new WindowCover()),
        Picture(Pictures.Effects.Glow, 1300).Color(Color.Parse("#F0C8FF").WithAlpha(0.5f)).At(360, 236),
        Picture(Pictures.Effects.Rays, 1700).Color(Color.White.WithAlpha(0.4f)).At(360, 236),
        Picture(Pictures.Screens.Hills).Continue().Size(5760, 720).At(360, 1420),
        Feather("pink", 92, 64, 110, 8), Feather("white", 70, 208, 62, -18),
        Feather("purple", 74, 512, 56, -100), Feather("blue", 96, 648, 102, -34),
        Feather("yellow", 80, 40, 344, -74), Feather("green", 84, 679, 344, 30));

    /// <summary>
    /// Kept apart from the sky because BuildWon hands it to RoomForToplist on its own.
    /// </summary>
    private static RectTransform Audience() => Make<RectTransform>("Audience").Fill().Containing(
        Figure(Pictures.Board.PillowPurpleLarge, 120).At(226, 1212), Figure(Pictures.Board.PillowGreenLarge, 130).At(500, 1216),
        Figure(Pictures.Board.PillowRedLarge, 160).At(360, 1222),
        Figure(Pictures.Elements.FoxLarge, 200).At(80, 1208), Figure(Pictures.Elements.HamsterLarge, 200).At(640, 1212));

    private static Image Feather(string colour, float size, float x, float y, float turn) =>
        Picture(Pictures.Board.Feather, size, colour).At(x, y).Turn(turn);
}
