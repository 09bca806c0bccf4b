namespace Noxa.Switcher;

/// <summary>Matches like a piece and shows which colour it will take at the next move.</summary>
public sealed class Cloud(int triggerCount) : Element, IFixedMatchable, IColorChange
{
    private bool readyToChangeColor = true;

    /// <summary>Matches that it still takes.</summary>
    public int TriggerCount { get; private set; } = triggerCount;

    /// <summary>The colour that it matches now.</summary>
    public ElementColor PillowColor { get; private set; }

    /// <summary>The colour that it matches next.</summary>
    public ElementColor CloudColor { get; private set; }

    public override bool CanBeRemoved() => TriggerCount < 1;

    public void Matched() => TriggerCount--;

    public bool CanBeMatched() => true;

    public bool ShouldNotifyNeighboursOnMatch() => true;

    public ElementColor GetElementColor() => PillowColor;

    public bool ShouldBlockTileOnMatch() => true;

    public void SetColor(ElementColor color)
    {
        PillowColor = CloudColor;
        CloudColor = color;
        readyToChangeColor = false;
    }

    public ElementColor GetCurrentColor() => CloudColor;

    public bool CanChangeColor() => readyToChangeColor;

    public bool ShouldBeUniqueOnBoard() => false;

    protected override void OnInit() => PillowColor = CloudColor = Color;

    protected override void OnPlayerMoved() => readyToChangeColor = true;
}
