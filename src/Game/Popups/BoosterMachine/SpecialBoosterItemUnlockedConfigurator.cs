using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa;

/// <summary>Presents a booster that the machine can make from now on.</summary>
public sealed class SpecialBoosterItemUnlockedConfigurator : PopupConfigurator
{
    public Image Icon = null!;
    public LocalizedText? BoosterName;
    public LocalizedText? Effect;

    protected override bool CanConfigure => true;

    protected override void Configure(object? action)
    {
        if (action is not SpecialBoosterItemPopup news) return;
        Icon.PreserveAspect = true;
        Icon.Sprite = IconData.SpecialBoosters.GetSprite(SpecialBoostersMap.GetTypeFromId(news.Product)) ?? Icon.Sprite;
        if (Products.instance?.Get(news.Product) is not { } product) return;
        BoosterName.Say(ProductHelper.NameKey(product));
        Effect.Say(ProductHelper.DescriptionKey(product));
    }
}
