/*
 * Derives the machine's stage from the rules instead of counting hits: 0 while gold can still
 * activate it, 1 once threaded, 2 when the generation is ready. Tips show the same stages without
 * touching the rules.
 */
namespace Noxa.Switcher.View;

/// <summary>Gold threads it, a match sets it sewing.</summary>
[ViewOf(ElementType.SewingMachine)]
public sealed class SewingMachineView : GeneratorView, IExtendedTipElementView
{
    private const int Threaded = 1, Sewing = 2;

    protected override int HitsNeeded => Sewing;

    protected override int Hits => Generation.Ready ? Sewing : BaseElement.ActivatedByGoldTile() ? 0 : Threaded;

    protected override bool IsHitByGold => ShownHits < Threaded;

    protected override bool HasGauge => true;

    public void ActivateByTip(bool wiping, bool goldTile)
    {
        int step = goldTile ? Threaded : Sewing;
        PlayAnimation(HitMotion(step));
        ShowHits(step);
    }

    /// <summary>
    /// Goes back to the stage before the one the tip showed: 0 after gold, 1 after a match.
    /// </summary>
    public void ResetActivationByTip(bool wiping, bool goldTile) => ShowHits(goldTile ? 0 : Threaded);

    protected override string HitMotion(int hit) => $"active{hit}";

    protected override Spawner MakeSpawner() => new(this) { Closing = "idle" };
}
