namespace Noxa.Switcher;

/// <summary>Turns pieces into pieces of its own colour.</summary>
public class PuppetGenerator(GenerationState generation)
    : MatchHitGenerator(generation), IStateGenerator, IColorRestrictionGenerator, INotifyAboutGenerationBroke
{
    public PuppetGenerator() : this(new(ElementType.Pillow, 3))
    {
    }

    public ElementColor GeneratingColor => Generation.Color;

    public ElementColor GetRestrictedColor() => GeneratingColor;

    public void NotifyGenerationBroke() => Finish();

    void IGenerator.Generated() => Finish();

    protected override void OnInit() => Generation.Color = Color;

    /// <summary>A try that found no room counts, too.</summary>
    protected virtual void OnGenerated()
    {
    }

    private void Finish()
    {
        Generation.Completed();
        OnGenerated();
    }
}
