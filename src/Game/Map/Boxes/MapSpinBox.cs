namespace Noxa;

/// <summary>The way back to the wheel, for whoever left it with a free spin in hand.</summary>
public sealed class MapSpinBox : Component
{
    /// <summary>How many spins the player had when the wheel last came by itself in this visit.</summary>
    [PerRun] public static int SpinsOffered;

    public Text Count = null!;

    protected override void Start()
    {
        var inventory = PlayerInventory.instance;
        inventory?.OnUpdated += OnInventoryChanged;
        UntilDestroyed(() => inventory?.OnUpdated -= OnInventoryChanged);
        ShowSpins();
    }

    protected override void OnDestroy() => SpinsOffered = 0;

    private void OnInventoryChanged(ProductId product)
    {
        if (product == ProductId.FreeSpin) ShowSpins();
    }

    private void ShowSpins()
    {
        SceneObject.Active = OrvioFortune.instance?.HasFreeSpins == true;
        Count.Value = $"{PlayerInventory.instance?.GetItemAmount(ProductId.FreeSpin)}";
    }
}
