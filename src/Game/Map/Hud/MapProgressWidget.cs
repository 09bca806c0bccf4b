/*
 * Builds the plate with its bar, counter and pictures, and hands them to a
 * MapProgressConfigurator, which fills them in its Start. Texts and prize are therefore empty
 * here. A click on the plate goes to the configurator's OnClick.
 */
using Noxa.Assets;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>The plate on the map that tells of the way to the next feature.</summary>
internal static class MapProgressWidget
{
    private const float Width = 400, Height = 112, FeatherSize = 88;

    /// <summary>It takes no room while there is no way.</summary>
    public static Stack Build()
    {
        var (feather, prize) = (Figure(Pictures.Board.Feather, FeatherSize), Picture((Sprite?)null, 80).Size(80, 80));
        var description = Say("", Lettering.Plain with { Size = 24 }).Size(220, 36);
        var counter = Write("", Lettering.OnViolet with { Size = 24 }).Named("Count");
        var bar = Bar().Size(220, 36);
        var plate = Touchable(Area(Art.Find(Pictures.Interface.Plate), Color.White).Named("Plate").Size(Width, Height).With(Stitches())
            .Containing(description.At(Width / 2, 34), bar.At(Width / 2, 76), counter.At(Width / 2, 75), feather.At(48, Height / 2),
                prize.At(Width - 48, Height / 2)));
        // The feather on the plate stays as the landing place; the template makes the one that
        // flies, which SendFeather destroys once it has landed.
        var configurator = new MapProgressConfigurator
        {
            MainObject = plate.SceneObject,
            ProgressBar = bar,
            Counter = counter,
            CollectableItem = feather,
            EventImage = prize,
            Description = description.GetComponent<LocalizedText>()!,
            Feather = new("Feather", () => Figure(Pictures.Board.Feather, FeatherSize).With(new ProgressAnimatedFeather()).SceneObject),
        };
        // Only the plate sleeps. The configurator sits on the column around it, so its Start can
        // run and wake the plate, and OnClick finds the ActionHandler beside it.
        return Column(plate.Does(configurator.OnClick).Asleep()).Named("Progress").Width(Width).With(new ActionHandler())
            .With(configurator);
    }
}
