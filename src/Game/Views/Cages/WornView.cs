namespace Noxa.Switcher.View;

/// <summary>A treasure that a generator may throw onto a piece. It flies alone: the hands belong to the piece.</summary>
public abstract class WornView : DiamondView
{
    protected override Flights Flights => Flights.Thrown;

    /// <summary>As large as a cell while nobody wears it.</summary>
    internal bool FillsCell => LoosePart is not null;

    /// <summary>What is seen of it before it is put on, in the place of the part "worn"; null where that is the same.</summary>
    protected virtual string? LoosePart => null;

    protected virtual string LandingMotion => "moveEnd";

    /// <summary>Given or taken in a tip, it is on nobody.</summary>
    public override void SetupForTip(bool additionalElement) => ShowLoose(true);

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        if (element.WasCreatedFromGenerator) ShowLoose(true);
    }

    protected override void OnGenerationMovementFinished()
    {
        ShowLoose(false);
        PlayAnimation(LandingMotion);
    }

    protected void ShowLoose(bool isLoose)
    {
        if (HandsSlot is { } hands) hands.Alpha = isLoose ? 0 : 1;
        if (LoosePart is not null) (Body!.FindPart(LoosePart)!.IsVisible, Body.FindPart("worn")!.IsVisible) = (isLoose, !isLoose);
    }
}
