/*
 * Gold makes the generation ready, and its limit of one is used up by a single ChemicalTile. Only
 * then can the tube be removed.
 */
namespace Noxa.Switcher;

/// <summary>Breaks and leaves a stain under itself.</summary>
public sealed class TestTube : Element, IFixedPositionTileGenerator, IStateGenerator
{
    public GenerationState Generation { get; } = new(ElementType.ChemicalTile, limit: 1);

    public override bool CanBeRemoved() => Generation.IsUsedUp;

    public override bool ActivatedByGoldTile() => true;

    public Position GetPositionOffset() => default;

    protected override void OnGoldTileCreated() => Generation.Ready = true;
}
