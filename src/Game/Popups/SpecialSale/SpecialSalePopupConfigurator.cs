/*
 * Fills the sale popup from SpecialSaleService and follows the sale while the popup runs.
 * Configure lists the remaining steps with the first one open. Each later update rebuilds the
 * whole list with the first entry locked, so that its unlocking can be played. Both paths set
 * isUntouched before DisplayDefinitions, which reads it for the arrow.
 */
using System.Numerics;
using Noxa.Design;
using Definition = Noxa.Backend.Events.SpecialSaleEvent.SpecialSaleProductDefinition;

namespace Noxa;

/// <summary>Lists what is left of a sale. Only the first entry can be taken, which opens the next.</summary>
public sealed class SpecialSalePopupConfigurator : PopupConfigurator, ISkinnable
{
    /// <summary>Who has scrolled so far has understood.</summary>
    private const float ScrollToDismiss = 0.05f;

    public ScrollArea ScrollRect = null!;
    public Template ProductEntryTemplate = null!;
    public TimeCountdown Countdown = null!;
    public PopupThemeSelector ThemeSelector = null!;

    /// <summary>Explains a sale of which nothing is taken yet.</summary>
    public SceneObject Tutorial = null!;

    /// <summary>Stands in the place of the list when all is taken.</summary>
    public SceneObject SoldOut = null!;

    private bool isUntouched;

    protected override bool CanConfigure => SpecialSaleService.Instance is not null;

    public void SetTheme(string themeName) => ThemeSelector.CurrentTheme = themeName;

    protected override void Configure(object? action)
    {
        if (Events.instance?.RunningEvents.GetEvent(EventId.SpecialSaleEvent) is not { } holder)
        {
            Logger.LogError("No running special sale event!");
            Actions.CloseThisPopup();
            return;
        }
        var sale = SpecialSaleService.Instance!;
        sale.OnUpdate += OnUpdate;
        // The service would otherwise go on calling a popup that is closed.
        UntilDisabled(() => sale.OnUpdate -= OnUpdate);
        // With 10 of 10 steps left the hint shows; with 9 of 10 it doesn't.
        Tutorial.Active = isUntouched = sale.ProductsDefinitions.Count == sale.TotalProductsCount;
        SetTheme(sale.PopupTheme);
        Countdown.SceneObject.Active = !holder.IsInfiniteEvent;
        Countdown.EndAt(holder.Expire);
        ScrollRect.OnValueChanged += OnScroll;
        DisplayDefinitions(sale.ProductsDefinitions, firstElementLocked: false);
    }

    private void OnScroll(Vector2 position)
    {
        // The top is 1, so anything below 0.95 counts as scrolled. Content that fits the viewport
        // has nothing to scroll and leaves the hint alone.
        if (position.Y < 1 - ScrollToDismiss && ScrollRect.Content!.Size.Y > ScrollRect.Viewport.Size.Y)
            Tutorial.Active = false;
    }

    private void OnUpdate(List<Definition> definitions)
    {
        if (!IsRunning) return;
        Tutorial.Active = isUntouched = false;
        DisplayDefinitions(definitions, firstElementLocked: true);
    }

    private void DisplayDefinitions(List<Definition> definitions, bool firstElementLocked)
    {
        SceneObjectUtil.DestroyAllChildren(ScrollRect.Content!);
        SoldOut.Active = definitions.Count == 0;
        // Checked before any entry is made, because OfferPackage takes its gold product as found.
        // FindIndex gives -1 when nothing is missing; otherwise the popup closes and the event is
        // removed as a whole.
        int unsold = definitions.FindIndex(entry => entry.IsGoldProduct && GoldProducts.instance?.Get(entry.GoldProductId) is null);
        if (unsold >= 0)
        {
            Logger.LogError($"The special sale offers the unknown gold product {definitions[unsold].GoldProductId}.");
            Actions.CloseThisPopup();
            Events.instance!.RunningEvents.RemoveEvent(EventId.SpecialSaleEvent);
            return;
        }
        foreach (var (position, definition) in definitions.Index())
        {
            var entry = ProductEntryTemplate.Instantiate(ScrollRect.Content).GetComponent<SpecialSaleItemEntry>()!;
            entry.SceneObject.Name = $"Entry{position}";
            bool isLocked = firstElementLocked || position > 0;
            // The arrow sits on the second entry, and only once something has been taken.
            entry.Configure(definition, isLocked, showArrow: position == 1 && !isUntouched, ThemeSelector.CurrentTheme);
            if (position == 0 && firstElementLocked) entry.AnimateUnlock();
        }
    }
}
