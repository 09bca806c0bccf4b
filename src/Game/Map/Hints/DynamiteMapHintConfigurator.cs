namespace Noxa;

/// <summary>Marks a level with one of the gold mine's charges, and says which one it is.</summary>
public sealed class DynamiteMapHintConfigurator : MapHintConfigurator
{
    public int Ordinal;
    public int MaxCount;
    public TextRenderer Counter = null!;

    public override void Configure(string key)
    {
        base.Configure(key);
        Counter.Text = $"{Ordinal} / {MaxCount}";
    }
}
