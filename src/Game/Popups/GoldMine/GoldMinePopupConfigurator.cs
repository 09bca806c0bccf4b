using Noxa.Backend;
using Noxa.GoldMineFeature;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows the gold mine as it stands, and follows it while the popup is open.</summary>
public sealed class GoldMinePopupConfigurator : PopupConfigurator
{
    // What is seen in each of the mine's states.
    public SceneObject[] Covered = [];
    public SceneObject[] Uncovered = [];
    public SceneObject[] Producing = [];

    public LocalizedText? Description;
    public TallyBar Dynamite = null!;
    public TimeLeftText NextGold = null!;
    public BuyProductButton BuyWagonButton = null!;
    public Button GetButton = null!;

    private IGoldMine? mine;

    protected override bool CanConfigure => GoldMine.instance is not null && PlayerProgress.instance is not null;

    protected override void Configure(object? action)
    {
        mine = GoldMine.instance!;
        mine.StateChanged += ConfigurePopup;
        GoldMineCollect.OnCollectResult += OnCollectResult;
        NextGold.TimeLeft = () => mine.SecondsToNext;
        ConfigurePopup();
    }

    /// <summary>Only the server hands out the mine's gold.</summary>
    protected override void Update() => GetButton.Interactable = Reachability.instance?.InternetReachable == true && mine?.GoldAvailable > 0;

    protected override void OnDestroy()
    {
        GoldMineCollect.OnCollectResult -= OnCollectResult;
        mine?.StateChanged -= ConfigurePopup;
    }

    private void ConfigurePopup()
    {
        var (shown, text) = mine!.CurrentState switch
        {
            GoldMineState.Producing => (Producing, "popup.gold_mine.producing"),
            GoldMineState.Uncovered => (Uncovered, "popup.gold_mine.uncovered"),
            _ => (Covered, "popup.gold_mine.covered"),
        };
        foreach (var part in Covered.Concat(Uncovered).Concat(Producing)) part.Active = shown.Contains(part);
        Description.Say(text, $"{mine.GoldAvailable}");
        var levels = mine.LevelsWithDynamite;
        Dynamite.Show(levels.TakeWhile(level => PlayerProgress.instance!.IsLevelWon(new Level(level))).Count(), levels.Count);
        BuyWagonButton.Product = mine.WagonProductId;
        BuyWagonButton.Configure(external: true);
    }

    private void OnCollectResult(Result result)
    {
        if (result == Result.Finished) ConfigurePopup();
        else Actions.CloseThisPopup();
    }
}
