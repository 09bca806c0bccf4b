using Noxa.Design;

namespace Noxa;

/// <summary>An offer that says which look it wants.</summary>
public interface ISale
{
    string? SaleType { get; }
}

/// <summary>The button of an offer, with a countdown somewhere on it. Where it has frames, it wears the one that the offer names.</summary>
public abstract class SaleButton : LongEventButton
{
    private const string DefaultFrame = "Default";

    public override void Configure(int seconds, EventId id, bool isInfinite)
    {
        Id = id;
        if (GetComponent<FrameSwitcher>() is { } looks)
        {
            looks.CurrentLabel = RunningEvent is ISale { SaleType: { } wanted } && looks.HasFrame(wanted) ? wanted : DefaultFrame;
            looks.UpdateVisibility();
        }
        Timer = GetComponentInChildren<TimeCountdown>();
        base.Configure(seconds, id, isInfinite);
    }
}

public sealed class ConfigureSpecialSaleButton : SaleButton;

public sealed class ConfigureSpecialGoldPackageButton : SaleButton;

public sealed class ConfigureGoldWoFSaleButton : SaleButton;
