namespace Noxa.Switcher;

/// <summary>Stands over another element and answers for their common cell until it is removed.</summary>
public abstract class CageElement : Element
{
    /// <summary>May be a cage again.</summary>
    public Element? ElementInCage { get; private set; }

    public void SetCageElement(Element? e)
    {
        ElementInCage = e;
        OnSetCageElement(e);
    }

    public Element? UnCageElement()
    {
        OnElementUnCage();
        var content = ElementInCage;
        ElementInCage = null;
        return content;
    }

    /// <summary>The only kind it takes in; None takes any.</summary>
    public virtual ElementType GetIntakeType() => ElementType.None;

    /// <summary>Does it leave its content on the board when it is removed, or take it along?</summary>
    public virtual bool ShouldUncage() => false;

    public virtual bool CanCageHaveGoldTileFromMixture() => false;

    public virtual bool CanCageHaveGoldTileFromColorFeathers() => false;

    public virtual bool CanCageBeTargetedByColorFeathers() => false;

    public override bool IsBlockingPosition() => true;

    /// <summary>The kind as which the content takes part in matches.</summary>
    protected ElementType ContentType => ElementInCage?.Matchable?.GetElementType() ?? ElementInCage?.Type ?? ElementType.None;

    protected ElementColor ContentColor => ElementInCage?.Matchable?.GetElementColor() ?? ElementInCage?.Color ?? ElementColor.None;

    protected virtual void OnElementUnCage()
    {
    }

    protected virtual void OnSetCageElement(Element? e)
    {
    }
}
