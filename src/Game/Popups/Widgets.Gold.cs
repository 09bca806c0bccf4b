using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>The player's gold above a popup that sells something.</summary>
    public static Image GoldCounter(bool canGetMore = true)
    {
        var more = canGetMore ? Plus().With(new ButtonAction { Runs = ActionTemplates.ShowGoldShop }) : null;
        return Counter(Pictures.Interface.GoldBar, Write("", Lettering.Plain).With(new GoldCounter()), more)
            .Named("Gold").At(GoldPlace, 56);
    }
}
