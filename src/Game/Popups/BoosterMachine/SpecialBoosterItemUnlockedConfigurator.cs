/*
 * Fills a popup that presents one booster named by a SpecialBoosterItemPopup action. The booster's
 * type gives the icon, its slot gives the text and the one lit window of a small machine, and the
 * product catalogue gives name and effect. Without a slot, the machine and its text are hidden.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Presents a booster that the machine can make from now on, and the window in which it may come.</summary>
public sealed class SpecialBoosterItemUnlockedConfigurator : PopupConfigurator
{
    public Image Icon = null!;
    public LocalizedText? BoosterName;
    public LocalizedText? Effect;
    public SpecialBoostersMachineConfigurator Machine = null!;

    /// <summary>"{0}" is the window.</summary>
    public LocalizedText SlotText = null!;

    protected override bool CanConfigure => true;

    protected override void Configure(object? action)
    {
        if (action is not SpecialBoosterItemPopup news) return;
        var type = SpecialBoostersMap.GetTypeFromId(news.Product);
        Icon.Sprite = SpecialBoostersToIconsMap.Shipped.GetSprite(type) ?? Icon.Sprite;
        // Slots count from 1, places in Windows from 0: slot 2 lights Windows[1], and the other
        // windows get EmptySlot. Without a running SpecialBoosters the slot is -1, which hides
        // both.
        int slot = SpecialBoosters.instance?.GetNormalSlot(news.Product) ?? -1;
        Machine.SceneObject.Active = SlotText.SceneObject.Active = slot > 0;
        SlotText.Say(null, $"{slot}");
        foreach (var (place, window) in Machine.Windows.Index())
            window.Show(new(place + 1 == slot ? type : SpecialBoosterType.EmptySlot, 1));
        // Icon and windows are set by now, so a product the catalogue doesn't know only leaves the
        // two texts untouched.
        if (Products.instance?.Get(news.Product) is not { } product) return;
        BoosterName.Say(ProductHelper.NameKey(product));
        Effect.Say(ProductHelper.DescriptionKey(product));
    }
}
