using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>A small picture of the mine as it stands: under rocks, open, or with gold in its wagon.</summary>
public sealed class GoldMineVariantConfigurator : Component
{
    public SceneObject Mountain = null!;
    public MineRocks Rocks = null!;
    public SceneObject Dynamite = null!;
    public SceneObject Gold = null!;

    private IGoldMine? mine;

    protected override void OnEnable()
    {
        mine = GoldMine.instance;
        if (mine is null) return;
        mine.StateChanged += Configure;
        Configure();
    }

    protected override void OnDisable() => mine?.StateChanged -= Configure;

    private void Configure()
    {
        Gold.Active = mine!.CurrentState == GoldMineState.Producing;
        Mountain.Active = Dynamite.Active = !Gold.Active;
        Rocks.Show(MineRocks.Left(mine, mine.CalcCollectedDynamites()));
    }
}
