namespace Noxa.Switcher;

/// <summary>Breaks and leaves a stain under itself.</summary>
public sealed class TestTube : Element, IFixedPositionTileGenerator, IStateGenerator
{
    public GenerationState Generation { get; } = new(ElementType.ChemicalTile);

    public override bool CanBeRemoved() => Generation.Made > 0;

    public override bool ActivatedByGoldTile() => true;

    public Position GetPositionOffset() => default;

    protected override void OnGoldTileCreated() => Generation.Ready = true;
}
