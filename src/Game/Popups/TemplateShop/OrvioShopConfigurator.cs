using System.Collections;

namespace Noxa.OrvioShop;

/// <summary>The shop's list. It begins with as many rows as are wanted and fit; the others come when the player asks for more.</summary>
public sealed class OrvioShopConfigurator : Component
{
    private const float ScrollSeconds = 2;
    private const int SettlingFrames = 3;

    /// <summary>0: as many as fit.</summary>
    public int MaxDisplayedRows;

    /// <summary>What the rows may weigh that are seen without scrolling.</summary>
    public int MaxVisibilityWeight;

    public SceneObject ShowMoreButton = null!;
    public ScrollArea Scroll = null!;

    /// <summary>Where the list stood when it was last left: the shop comes back after a purchase that came to nothing.</summary>
    [PerRun] private static float leftAt;

    private readonly List<ShopEntry> Rows = [];

    public int ConfiguredEntries => Rows.Count;

    /// <summary>What has no look or no product is left out.</summary>
    public void Configure(IEnumerable<ShopEntryData> entries, int goldMissing, ProductId wantedProduct)
    {
        Rows.Clear();
        SceneObjectUtil.DestroyAllChildren(Scroll.Content!);
        foreach (var data in entries)
        {
            if (GoldProducts.instance?.Get(data.ProductId) is not { } product) continue;
            if (OrvioShopTemplateManager.Spawn(data.Layout, data.GetTypeOverride(), Scroll.Content!) is not { } entry) continue;
            entry.SceneObject.Name = $"Offer{product.Id}";
            entry.Configure(data, product, goldMissing, wantedProduct);
            Rows.Add(entry);
        }
        float weight = 0;
        int fitting = Rows.TakeWhile(row => (weight += row.Weight) <= MaxVisibilityWeight).Count();
        int shown = MaxDisplayedRows > 0 ? Math.Min(MaxDisplayedRows, fitting) : fitting;
        ShowRows(shown);
        if (Options.instance?.ShowedMoreOffer != true) return;
        ShowRows(Rows.Count);
        StartRoutine(ReturnTo(leftAt));
    }

    public void ShowAllRows()
    {
        ShowRows(Rows.Count);
        Options.instance?.ShowedMoreOffer = true;
        StartRoutine(ScrollToLast());
    }

    public static void OnClose() => Options.instance?.ShowedMoreOffer = false;

    protected override void Start() => Scroll.OnValueChanged += place => leftAt = place.Y;

    private void ShowRows(int count)
    {
        foreach (var (i, row) in Rows.Index()) row.SceneObject.Active = i < count;
        ShowMoreButton.Active = count < Rows.Count;
        Scroll.Vertical = !ShowMoreButton.Active;
        Scroll.Height(OrvioShopTemplateManager.Unit * Math.Min(MaxVisibilityWeight, Rows.Take(count).Sum(row => row.Weight)));
    }

    private IEnumerator ReturnTo(float place)
    {
        // The rows take their places in the first frames.
        for (int frame = 0; frame < SettlingFrames; frame++)
        {
            yield return null;
            Scroll.VerticalNormalizedPosition = place;
        }
    }

    private IEnumerator ScrollToLast()
    {
        for (float time = 0; time < ScrollSeconds; time += Time.DeltaTime)
        {
            yield return null;
            if (Input.GetMouseButtonDown(0) || Input.mouseScrollDelta.Y != 0) yield break;
            Scroll.VerticalNormalizedPosition = 1 - time / ScrollSeconds;
        }
        Scroll.VerticalNormalizedPosition = 0;
    }
}
