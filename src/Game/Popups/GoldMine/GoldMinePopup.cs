/*
 * Builds the gold mine popup once, with the parts for all its states, and leaves those not needed
 * at first asleep. MineScene moves the rocks, wagon, miner and blast, while a PopupFrameCustomizer
 * holds which rows belong to which of five frames. GoldMinePopupConfigurator gets references to
 * both, picks the frame from the state of the mine and fills in the numbers.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The gold mine and its one next step: dig it out, buy its wagon, fetch its gold.</summary>
public static class GoldMinePopup
{
    public const string Name = "PopupGoldMine";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var miner = Figure(Pictures.Elements.HamsterLarge, 130).At(128, 248);
        // Wagon, dynamite and flash start asleep because MineScene wakes them: Settle compares the
        // wagon's activity with the state to tell whether it must roll in, and Blast switches on
        // the other two.
        var scene = new MineScene
        {
            Rocks = Rocks(210).At(288, 206),
            Wagon = Figure(Pictures.Events.Wagon, 160).At(404, 214).Asleep(),
            Miner = miner.SceneObject.Add(new SkeletonFrameAnimator { Bones = miner.Puppet, Frames = [new("active", PlayTimes: 1)] }),
            Dynamite = Figure(Pictures.Board.Dynamite, 96).At(288, 226).Asleep(),
            Flash = Picture(Pictures.Effects.Flash, 420).Color(Palette.Gold).At(288, 206).Asleep(),
        };
        var description = Explain("popup.gold_mine.covered");
        var bar = Picture(Pictures.Interface.GoldBar, 80);
        var (dynamite, gold) = (Tally(Picture(Pictures.Board.Dynamite, 80), out var blasts), Tally(bar, out var bars).Asleep());
        var countdown = Row(12, Say("popup.gold_mine.next", Lettering.Caption), Countdown(out var time).Hug()).Height(56).Asleep();
        var buy = BuyButton(ActionTemplates.BuyWagon, out var wagon, Say("popup.gold_mine.wagon", Lettering.OnGreen)).Width(448)
            .ClosesPopup().Asleep();
        (wagon.PopupName, wagon.BuyMode) = (Name, BuyMode.OnlineOnly);
        // Has no ClosesPopup, unlike the wagon's button: after a successful collection the popup
        // must still be open for the gold to fly to the purse.
        var collect = MainButton("button.take").Named("Collect").Size(416, 112)
            .With(new ButtonAction { Runs = ActionTemplates.CollectGoldMine }).Asleep();
        var (okay, lesson, purse) = (Okay(), new PopupLesson(), GoldCounter());
        var offline = Say("popup.gold_mine.offline", Lettering.Caption with { Color = Palette.Alarm }).Asleep();
        // The flags follow the configurator's constants, 1 to 5. Gold and the collect button have
        // true in fourth and fifth place, for Producing and Full, and the countdown only in
        // fourth. A changed order has to be changed in both classes. The offline note is not
        // listed, since the configurator's Update switches it.
        var frames = new PopupFrameCustomizer
        {
            TotalFrames = 5,
            Customs =
            [
                new(dynamite.SceneObject, true, true), new(okay.SceneObject, true, true), new(buy.SceneObject, false, false, true),
                new(gold.SceneObject, false, false, false, true, true), new(collect.SceneObject, false, false, false, true, true),
                new(countdown.SceneObject, false, false, false, true),
            ],
        };
        // MineScene starts routines and so needs a scene object of its own; With puts it on the
        // mountain that holds its figures.
        return Popup("popup.gold_mine.header",
                Scenery(Pictures.Events.SceneMine, 320, scene.Rocks, scene.Wagon, scene.Miner, scene.Dynamite, scene.Flash)
                    .Named("Mountain").With(scene),
                description, dynamite, gold, countdown, offline, okay, buy, collect)
            // Its top stays where it is when the countdown comes in below.
            .Closable().HangingAt(244).Beside(purse).With(frames).With(lesson)
            .FilledBy(new GoldMinePopupConfigurator
            {
                FrameChanger = frames,
                Description = description.GetComponent<LocalizedText>()!,
                Scene = scene,
                Dynamite = blasts,
                Gold = bars,
                GoldBar = bar,
                Purse = purse.GetComponentInChildren<GoldCounter>(includeInactive: true)!,
                NextGold = time,
                BuyWagonButton = wagon,
                GetButton = collect,
                OfflineNote = offline.SceneObject,
                Lesson = lesson,
            });
    }
}
