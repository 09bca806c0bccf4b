namespace Noxa.Switcher;

/// <summary>Throws a new spark after every move as long as none is on the board.</summary>
public sealed class Volcano() : HitGenerator(new(ElementType.Sparkle)), IElementOnBoardDependant
{
    private bool canGenerate;

    public ElementType GetDependantType() => ElementType.Sparkle;

    public ElementColor GetDependantColor() => ElementColor.None;

    public void ElementOnBoard(bool value) => canGenerate = !value;

    public bool ShouldUpdateEveryCollectMatch() => false;

    public bool ShouldLookInsideCages() => true;

    protected override void OnPlayerMoved() => Generation.Ready = canGenerate;
}
