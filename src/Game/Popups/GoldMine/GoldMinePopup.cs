using Noxa.Assets;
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
        var rocks = Layers(Rock(-52, 76, 112), Rock(52, 78, 104).Turn(70), Rock(0, 14, 100).Turn(-40)).Named("Rocks");
        var cart = Picture(Pictures.Interface.GoldCart, 150).Named("Cart").At(Corner.Middle, 0, 72);
        var view = Make<RectTransform>("Mine").FillWidth().Height(310)
            .Containing(Picture(Pictures.Interface.GoldMine, 480).At(Corner.Middle), rocks, cart);
        var description = Explain("popup.gold_mine.covered");
        var dynamite = Tally(Picture(Pictures.Board.Dynamite, 80), out var tally);
        var countdown = Countdown(out var time);
        var buy = BuyButton(ActionTemplates.BuyWagon, out var wagon).ClosesPopup();
        (wagon.PopupName, wagon.BuyMode) = (Name, BuyMode.OnlineOnly);
        var collect = MainButton("button.take").Named("Collect").Size(416, 112).With(new ButtonAction { Runs = ActionTemplates.CollectGoldMine })
            .Does(() => SoundController.Say(Sounds.MineCart));
        var okay = Okay();
        return Popup("popup.gold_mine.header", view, description, dynamite, countdown, okay, buy, collect).Closable().Beside(GoldCounter())
            .FilledBy(new GoldMinePopupConfigurator
            {
                Covered = [rocks.SceneObject, dynamite.SceneObject, okay.SceneObject],
                Uncovered = [buy.SceneObject],
                Producing = [cart.SceneObject, countdown.SceneObject, collect.SceneObject],
                Description = description.GetComponent<LocalizedText>(),
                Dynamite = tally,
                NextGold = time,
                BuyWagonButton = wagon,
                GetButton = collect,
            });
    }

    private static Image Rock(float x, float y, float size) => Picture(Pictures.Elements.Rock, size).At(Corner.Middle, x, y);
}
