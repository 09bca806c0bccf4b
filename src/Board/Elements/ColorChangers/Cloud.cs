namespace Noxa.Switcher;

/// <summary>Matches like a piece and shows which colour it will take at the next move.</summary>
public sealed class Cloud(int triggerCount) : Element, IMatchable, IColorChange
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

    public bool CanBeSwaped() => false;

    public bool ShouldNotifyNeighboursOnMatch() => true;

    public ElementColor GetElementColor() => PillowColor;

    public ElementType GetElementType() => ElementType.Pillow;

    public bool ShouldBlockTileOnMatch() => true;

    public bool CanEatOtherPillows() => false;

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
