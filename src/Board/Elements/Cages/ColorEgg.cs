namespace Noxa.Switcher;

/// <summary>The first gold tile breaks the shell, the next cash-in of its colour collects the piece inside.</summary>
public sealed class ColorEgg : CageElement, ICollectedByGold, IGenerateGoldTileOnBooster
{
    private Element? hatched;
    private bool canBeRemoved;

    public bool IsBroken { get; private set; }

    public override ElementType GetIntakeType() => ElementType.Pillow;

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ShouldUncage() => canBeRemoved;

    public override bool ActivatedByGoldTile() => !IsBroken;

    public override bool IsLockingTile() => !canBeRemoved;

    public Element? GetCollectedElement() => hatched;

    public ElementColor GetColor() => hatched?.Color ?? ElementColor.None;

    public bool GenerateGoldTileOnBooster() => true;

    protected override void OnGoldTileCreated()
    {
        if (IsBroken) return;
        IsBroken = true;
        hatched = ElementInCage;

        // The piece belongs to the egg from now on: nobody finds it in there any more.
        SetCageElement(this);
    }

    protected override void OnGoldTileCollected() => canBeRemoved |= IsBroken;
}
