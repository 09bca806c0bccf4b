using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>A small picture of the mine as it stands: under rocks, open, or with gold in its wagon.</summary>
public sealed class GoldMineVariantConfigurator : Component
{
    public SceneObject Mountain = null!;
    public MineRocks Rocks = null!;
    public SceneObject Dynamite = null!;
    public SceneObject Gold = null!;

    protected override void OnEnable()
    {
        if (GoldMine.instance is not { } mine) return;
        mine.StateChanged += Configure;
        UntilDisabled(() => mine.StateChanged -= Configure);
        Configure();
    }

    private void Configure()
    {
        var mine = GoldMine.instance!;
        Gold.Active = mine.CurrentState == GoldMineState.Producing;
        Mountain.Active = Dynamite.Active = !Gold.Active;
        Rocks.Show(MineRocks.Left(mine, mine.CalcCollectedDynamites()));
    }
}
