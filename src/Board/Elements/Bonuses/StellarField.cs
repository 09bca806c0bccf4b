namespace Noxa.Switcher;

/// <summary>Lays lines of gold tiles, three cells wide.</summary>
public sealed class StellarField : BonusElement
{
    public int MaxTriggers;
    public int TriggerCount;

    private bool canBeRemoved;

    public bool Top { get; private set; }

    public bool Bottom { get; private set; }

    public bool Left { get; private set; }

    public bool Right { get; private set; }

    public override bool CanBeRemoved() => canBeRemoved && TriggerCount >= MaxTriggers && !Infinite;

    public override void Activated()
    {
        WasActivated = true;
        canBeRemoved = true;
        TriggerCount++;
    }

    protected override void OnCollectionStep() => WasActivated = false;

    protected override void OnBonusInitialization()
    {
        bool horizontal = BonusAxis is BonusFullAxis.Horizontal or BonusFullAxis.Full;
        bool vertical = BonusAxis is BonusFullAxis.Vertical or BonusFullAxis.Full;
        Top = vertical || Direction.y < 0;
        Bottom = vertical || Direction.y > 0;
        Left = horizontal || Direction.x < 0;
        Right = horizontal || Direction.x > 0;
    }
}
