/*
 * Puts one step of a sale on the screen and plays its lock and its removal. Configure comes first:
 * it sets theme, frames, items and height, and stores the isLocked that ShakeLock goes by. The
 * buttons of a locked entry stay disabled until AnimateUnlockRoutine enables them as its last
 * step. Shrink runs once the entry is taken and hands over to LeaveSale.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;
using Noxa.Design;
using Definition = Noxa.Backend.Events.SpecialSaleEvent.SpecialSaleProductDefinition;

namespace Noxa;

/// <summary>One step of a sale, and how it looks: locked, opening, going.</summary>
public sealed partial class SpecialSaleItemEntry : Component, ISkinnable
{
    private const float RemovalSeconds = 0.25f;
    private const string Shake = "active1", Open = "active2";

    public BuyGoldProductButton BuyButton = null!;

    /// <summary>Its first frame buys, its second claims.</summary>
    public FrameSwitcher ButtonSwitcher = null!;

    /// <summary>Its first frame is plain, its second golden.</summary>
    public FrameSwitcher BackgroundSwitcher = null!;

    public Puppet LockAnimation = null!;
    public ItemController ItemController = null!;
    public SceneObject Arrow = null!;

    private Definition definition;
    private bool isLocked;
    private bool isShaking;

    public void Configure(Definition product, bool isLocked, bool showArrow, string theme)
    {
        (definition, this.isLocked) = (product, isLocked);
        SetTheme(theme);
        (LockAnimation.SceneObject.Active, Arrow.Active) = (isLocked, showArrow);
        (ButtonSwitcher.Current, BackgroundSwitcher.Current) =
            (product.IsGoldProduct ? 1 : 2, product.IsFeatured || product.IsGoldProduct ? 2 : 1);
        ButtonSwitcher.UpdateVisibility();
        BackgroundSwitcher.UpdateVisibility();
        SetInteractable(!isLocked);

        // OfferPackage runs only for a step without products of its own, and sets up the buy
        // button on the way.
        var items = product.Products ?? OfferPackage(GoldProducts.instance!.Get(product.GoldProductId)!);
        ItemController.AddAll(items, product.IsFeatured);
        // Counts the lines beyond the first. With 2 per line, 2 items give (2 - 1) / 2 = 0 and 3
        // items give 1. Max matters for an empty list with 1 per line, where the division gives
        // -1.
        int moreLines = Math.Max(0, (items.Count - 1) / ItemController.PerLine);
        this.Height(((RectTransform)Transform).Size.Y + moreLines * ItemController.SmallItemHeight * 0.8f);
    }

    public void SetTheme(string themeName)
    {
        // Hidden selectors are included, since Configure sets the theme before it chooses the
        // frames.
        foreach (var selector in SceneObject.GetComponentsInChildren<ThemeSelector>(includeInactive: true))
            selector.CurrentTheme = themeName;
    }

    public void ShakeLock()
    {
        if (isLocked && !isShaking) StartRoutine(Rattle(times: 2));
    }

    public void AnimateUnlock() => StartRoutine(AnimateUnlockRoutine());

    private List<GoldProductItem> OfferPackage(GoldProduct package)
    {
        BuyButton.Product = package.Id;
        BuyButton.Configure();
        // The package's own gold leads the list as an item; an amount of 0 adds none.
        return package.Amount > 0 ? [new(ProductId.GoldBar, package.Amount), .. package.AllItems] : [.. package.AllItems];
    }

    private void SetInteractable(bool value)
    {
        // Reaches the button of the hidden frame too, so buying and claiming are switched
        // together.
        foreach (var button in ButtonSwitcher.SceneObject.GetComponentsInChildren<Button>(includeInactive: true))
            button.Interactable = value;
    }

    private IEnumerator Rattle(int times)
    {
        isShaking = true;
        SoundController.Say(Sounds.LockRattle);
        LockAnimation.Play(Shake, times);
        yield return Wait.Seconds(LockAnimation.DurationOf(Shake) * times);
        isShaking = false;
    }

    private IEnumerator AnimateUnlockRoutine()
    {
        // From here on a tap must not get in the lock's way.
        isLocked = false;
        yield return Rattle(times: 1);
        SoundController.Say(Sounds.LockSprings);
        LockAnimation.Play(Open, 1);
        yield return Wait.Seconds(LockAnimation.DurationOf(Open));
        LockAnimation.SceneObject.Active = false;
        SetInteractable(true);
    }

    private IEnumerator Shrink()
    {
        var rect = (RectTransform)Transform;
        // Measured once, because the loop overwrites it. After 0.125 of 0.25 seconds, left is 0.5,
        // and the entry has half its height and half its scale.
        float height = rect.Size.Y;
        for (float time = 0; time < RemovalSeconds; time += Time.DeltaTime)
        {
            float left = 1 - time / RemovalSeconds;
            rect.Height(height * left).LocalScale = new Vector3(left);
            yield return null;
        }
        LeaveSale();
    }
}
