/*
 * Builds the scene that offers a level: stars or hat, goals, boosters, and the button that starts
 * play. Build makes one PlayLevelConfigurator first, and helpers write the parts they create into
 * it, so their order matters where a later step reads such a part. Then the parts are stacked in a
 * panel with the top list below it. PopupFrameCustomizer picks what is visible among four frames,
 * while MenuBoosterButton looks after the star bonus by itself.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Offers to play a level.</summary>
public static class LevelStartPopup
{
    public const string Name = "PopupLevelStart";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var configurator = new PlayLevelConfigurator { SwitchToMapAction = ActionTemplates.ToMap, Lesson = new() };
        var stars = Stars(configurator);
        var hat = Picture(Pictures.Interface.Nightcap, 150).Named("Hat").At(Corner.Middle);
        var won = Picture(Pictures.Interface.Check, 56).At(Corner.Middle, 60, 44);
        var goals = PopupGoals.Build(areMissing: false, height: 136, out var view);
        // Must run before Booster is used below: StarField, called from here, is what sets it. The
        // amulet and the lock are handed back because the frames switch them.
        var boosters = Boosters(configurator, out var amulet, out var closed);
        // Sits on the play button; MenuBoosterButton wakes it when the booster is held and taken
        // along.
        var luggage = Picture(Pictures.Board.StellarField, 88).Named("Luggage").Asleep();
        configurator.AmuletLuggage = Make<ItemSpawner>("AmuletLuggage").Size(88, 88).Asleep();
        var arrow = Figure(Pictures.Elements.HamsterLarge, 200).Named("Friend");
        var modes = ModeSwitch(configurator);

        // Read down the columns of the table below: frame 1 shows stars and lock, frame 2 adds the
        // mode switch, frame 3 swaps the stars for the hat, and frame 4 shows stars and amulet
        // without the switch.
        configurator.Goals = new LevelGoalsPreview { Goals = view };
        (configurator.NightmareHat, configurator.Booster!.Luggage) = (won.SceneObject, luggage.SceneObject);
        (configurator.Arrow, configurator.BoosterCase) = (arrow.SceneObject, boosters.SceneObject);
        // For normal play only, for normal play by choice, as a nightmare, with an amulet.
        configurator.FrameChanger = new PopupFrameCustomizer
        {
            TotalFrames = 4,
            Customs =
            [
                new(stars.SceneObject, true, true, false, true), new(hat.SceneObject, false, false, true, false),
                new(modes.SceneObject, false, true, true, false), new(amulet.SceneObject, false, false, false, true),
                new(closed.SceneObject, true, true, true, false),
            ],
        };
        var panel = Popup("popup.level_start.header",
                Make<RectTransform>("Reached").Height(200).FillWidth().Containing(stars, hat.Containing(won)),
                goals.With(configurator.Goals),
                boosters, BoosterMachinePanel.Build(out configurator.SpecialBoostersConfigurator), arrow,
                MainButton("button.play", 64, luggage, configurator.AmuletLuggage).Named("Play").Size(416, 128)
                    .ClosesPopup(ActionTemplates.StartLevel))
            .Padding(top: 56)
            .Closable()
            .FilledBy(configurator);
        (configurator.Header, configurator.Toplist) = (panel.Title, ToplistPanel.Below(panel));
        modes.At(Corner.TopLeft, 20, -28);
        return panel.With(configurator.FrameChanger).With(configurator.Lesson).Containing(modes);
    }

    private static Component Stars(PlayLevelConfigurator configurator)
    {
        var won = new List<SceneObject>();
        RectTransform Star(float x, float y, float size)
        {
            // Lies over the empty star of the same size, so turning it off leaves the empty one in
            // view.
            var star = Picture(Pictures.Interface.StarWon, size).Fill();
            won.Add(star.SceneObject);
            return Layers(Picture(Pictures.Interface.StarEmpty, size).Fill(), star).Size(size, size).At(Corner.Top, x, y);
        }

        var next = Say("popup.level_start.next_star1", Lettering.Caption, "").Named("Next").Width(560).At(Corner.Top, 0, 188);
        // The calls also fill the list of won stars, so they must stay in this order: left,
        // middle, right.
        var (left, middle, right) = (Star(-144, 96, 128), Star(0, 80, 152), Star(144, 96, 128));
        configurator.Stars =
            new StarsConfigurator { Stars = [.. won], ScoreBox = next.SceneObject, ScoreTargetText = next.GetComponent<LocalizedText>() };
        return Make<RectTransform>("Stars").Fill().Containing(left, middle, right, next).With(configurator.Stars);
    }

    /// <summary>What can be taken along, each thing in its compartment: a star bonus, and the amulet that the player wears.</summary>
    private static Component Boosters(PlayLevelConfigurator configurator, out Component amulet, out Component closed)
    {
        // Compartments lie at -171, 0 and 171 from the middle of a machine 576 wide, so the outer
        // centres are 117 from its edges.
        const float Step = 171, Compartment = 21;
        // Shares the middle compartment with Lock(0); the frames show one or the other. The lock
        // at Step is in no frame and stays.
        configurator.Amulet = Make<ItemSpawner>("Amulet").Size(92, 92).At(Corner.Middle, 0, Compartment)
            .ExplainedAsAmulet(TooltipConfigurator.Orientation.Top);
        (amulet, closed) = (configurator.Amulet, Lock(0));
        var sign = Say("popup.level_start.boosters", Lettering.Label with { Size = 28, Color = Palette.DeepGold });
        var machine = Picture(Pictures.Interface.Machine).Size(576, 222).Containing(
            StarField(configurator).At(Corner.Middle, -Step, Compartment), amulet, closed, Lock(Step),
            sign.Size(180, 40).At(Corner.Top, 0, 30));
        return Make<RectTransform>("Boosters").FillWidth().Height(222).Containing(machine.At(Corner.Middle));

        Image Lock(float x) => Picture(Pictures.Interface.Lock, 68).At(Corner.Middle, x, Compartment)
            .Explained("popup.level_start.locked");
    }

    private static Component StarField(PlayLevelConfigurator configurator)
    {
        var amount = Write("", Lettering.Plain with { Size = 27 });
        // Both stand in the same corner: MenuBoosterButton shows the amount when some are held,
        // and the plus when there are none and the game doesn't run in a browser.
        var (held, plus) = (Badge(amount).Named("Held"),
            Badge(Write("+", Lettering.Plain with { Size = 34 }), Pictures.Interface.BadgeGreen).Named("Plus"));
        var tick = Picture(Pictures.Interface.Check, 60).Named("Taken");
        var glow = Picture(Pictures.Effects.Glow, 150).Color(Palette.Gold).Named("Glow").At(Corner.Middle).Asleep();
        var slot = Area(Color.Clear).Named("StarField").Size(150, 124);
        // The area is invisible but takes the touches, so the whole slot responds and not just its
        // pictures.
        slot.RaycastTarget = true;
        var choice = Say("popup.level_start.activation", Lettering.Plain with { Size = 24, Color = Palette.Gold }).Named("Choice");
        // Must come before the button below is set up, which needs the explanation, the price and
        // the TooltipMultiController found on the slot.
        Touchable(slot.Containing(
                glow, Picture(Pictures.Board.StellarField, 104).At(Corner.Middle),
                held.At(Corner.Middle, 54, 40), plus.At(Corner.Middle, 54, 40), tick.At(Corner.Middle, -48, 36)))
            .ExplainedAsBooster(out var explains, out var price, choice);
        // PriceTag and SmallIcon stay null, which MenuBoosterButton skips when it shows or hides
        // parts. Luggage is added later in Build.
        configurator.Booster = new MenuBoosterButton
        {
            Product = ProductId.StellarField,
            OnBuy = ActionTemplates.OfferProduct,
            Price = price,
            Plus = plus.SceneObject,
            Tick = tick.SceneObject,
            Amount = amount,
            AmountBadge = held.SceneObject,
            Background = glow.SceneObject,
            BoosterTooltip = explains,
            TooltipActivateBoosterText = choice.GetComponent<LocalizedText>(),
            TooltipSwapper = slot.GetComponent<TooltipMultiController>(),
        };
        return slot.With(configurator.Booster);
    }

    private static Component ModeSwitch(PlayLevelConfigurator configurator)
    {
        var nightmare = Picture(Pictures.Interface.Check, 40).At(Corner.Middle, 30, 30);
        var normal = Picture(Pictures.Interface.Plus, 40).At(Corner.Middle, 30, 30);
        // The switch counts its own two frames, apart from the four of the popup: frame 1 has the
        // check, frame 2 the plus.
        configurator.SwitchButton =
            new PopupFrameCustomizer { Customs = [new(nightmare.SceneObject, true, false), new(normal.SceneObject, false, true)] };
        return Touchable(Picture(Pictures.Interface.Slot, 96)
                .Containing(Picture(Pictures.Interface.Nightcap, 64).At(Corner.Middle), nightmare, normal))
            .Named("Mode").Does(configurator.Toggle).With(configurator.SwitchButton);
    }
}
