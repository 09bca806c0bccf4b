using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>The player's gold above a popup that sells something.</summary>
    public static RectTransform GoldCounter(bool canGetMore = true)
    {
        var more = canGetMore ? Plus().With(new ButtonAction { Runs = ActionTemplates.ShowGoldShop }) : null;
        var amount = Write("", Lettering.Plain).With(new GoldCounter { IsForSpending = true });
        var gold = Counter(Pictures.Interface.GoldBar, amount, more).Named("Gold");
        // It hangs on the window's edge as the map's does, or a tall window would show both.
        return Make<RectTransform>("Edges").With(new WindowHeight()).Containing(SafeArea(gold.At(GoldPlace, 56)))
            .With(new TakesPlace { Place = SharedPlace.Top });
    }
}
