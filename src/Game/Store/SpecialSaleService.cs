using Noxa.Backend;
using Definition = Noxa.Backend.Events.SpecialSaleEvent.SpecialSaleProductDefinition;

namespace Noxa;

/// <summary>The sale whose packages are taken one after the other. Nothing is stored: the server tells of it in every run.</summary>
public sealed class SpecialSaleService
{
    private readonly IApi Session;
    private bool isFirstUpdate = true;
    private ResponseDelegate? claimant;

    public SpecialSaleService(IApi session) => (Session, Instance) = (session, this);

    /// <summary>With those that are still open.</summary>
    public event Action<List<Definition>>? OnUpdate;

    public static SpecialSaleService? Instance { get; private set; }

    /// <summary>Those that are still open, in the order in which they are taken.</summary>
    public List<Definition> ProductsDefinitions { get; private set; } = [];

    public int TotalProductsCount { get; private set; }

    public string PopupTheme { get; private set; } = "Default";

    public void SetPopupTheme(string themeToSet) => PopupTheme = themeToSet;

    public void UpdateProductsDefinitions(int totalCount, List<Definition> productDefinitions)
    {
        (ProductsDefinitions, TotalProductsCount) = (productDefinitions, totalCount);
        if (isFirstUpdate) TrackingEvents.instance?.SpecialSaleProgress(GetLastIndex(), totalCount);
        isFirstUpdate = false;
        OnUpdate?.Invoke(productDefinitions);
    }

    /// <summary>How many are taken.</summary>
    public int GetLastIndex() => TotalProductsCount - ProductsDefinitions.Count;

    public int GetTotal() => TotalProductsCount;

    /// <summary>Of several equal ones the first goes, and with the last one the sale.</summary>
    public void Remove(Definition def)
    {
        ProductsDefinitions.Remove(def);
        OnUpdate?.Invoke(ProductsDefinitions);
        if (Events.instance is not { RunningEvents: var running } events) return;
        // News that waits for the map was told before and would bring the step back. Only what has begun a sale tells of the next one.
        events.RemoveEvents(e => e.Id == EventId.SpecialSaleEvent && !ReferenceEquals(e, running.GetEvent(e.Id)?.Event));
        if (ProductsDefinitions.Count == 0 && !events.HasEvent(EventId.SpecialSaleEvent)) running.RemoveEvent(EventId.SpecialSaleEvent);
    }

    /// <summary>Who asks again before the answer comes gets that answer: another call would take the next step.</summary>
    public void Claim(Definition definition, ResponseDelegate responseDelegate)
    {
        bool isUnderWay = claimant is not null;
        claimant = responseDelegate;
        if (isUnderWay) return;
        Session.ClaimProduct(ProductsDefinitions.IndexOf(definition), (id, result) =>
        {
            var last = claimant;
            claimant = null;
            last!(id, result);
        });
    }
}
