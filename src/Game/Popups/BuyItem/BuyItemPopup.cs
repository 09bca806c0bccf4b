/*
 * Builds the popup that sells one product: a card with icon and amount, a description, and a buy
 * button beside the gold counter. BuyItemConfigurator receives the button and an item frame, and
 * fills both when an offer arrives.
 */
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Offers one product for gold.</summary>
public static class BuyItemPopup
{
    public const string Name = "PopupBuyItem";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var icon = Make<ProductIcon>("Icon").Size(200, 200);
        var amount = Write("", Lettering.OnViolet with { Size = 64 }).At(Corner.BottomRight, -56, -40);
        var description = Explain("item.description.magicwand");
        var buy = BuyButton(ActionTemplates.BuyForGold, out var button).ClosesPopup();
        // Fixed here for each offer, as BuyItemConfigurator leaves this setting alone.
        button.RunImmediately = true;
        var panel = Popup("item.name.magicwand", Card(icon.At(Corner.Middle), amount).Height(260), description, buy).Closable()
            .Beside(GoldCounter());
        // Made after the panel, whose title serves as the item's name and whose scene object
        // carries the frame.
        return panel.FilledBy(new BuyItemConfigurator
        {
            BuyButton = button,
            ItemFrame = panel.SceneObject.Add<ItemFrameConfigurator>(it =>
                (it.ItemName, it.Description, it.ItemIcon, it.Amount) =
                    (panel.Title, description.GetComponent<LocalizedText>(), icon, amount)),
        });
    }
}
