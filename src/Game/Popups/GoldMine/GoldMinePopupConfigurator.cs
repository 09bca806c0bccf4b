/*
 * Keeps the popup in step with the mine. Configure subscribes to state changes and collection
 * results, and ConfigurePopup then sets the frame, text, tallies, wagon button and scene, at once
 * and again on every state change. Update looks after what depends on the connection. When a
 * collection has brought gold, BringHome holds the counter back while a bar flies to the purse,
 * then lets the wagon roll out again.
 */
using System.Collections;
using Noxa.Assets;
using Noxa.Backend;
using Noxa.Design;
using Noxa.GoldMineFeature;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows the gold mine as it stands, and follows it while the popup is open.</summary>
public sealed class GoldMinePopupConfigurator : PopupConfigurator
{
    /// <summary>
    /// Frame numbers, in the order of the flags in GoldMinePopup. Update relies on the order as
    /// well, since the offline note may show from Uncovered upwards.
    /// </summary>
    private const int Untouched = 1, Blasted = 2, Uncovered = 3, Producing = 4, Full = 5;
    private const float FlightSeconds = 0.5f;

    /// <summary>One of the frames above.</summary>
    public PopupFrameCustomizer FrameChanger = null!;

    public LocalizedText Description = null!;
    public MineScene Scene = null!;
    public TallyBar Dynamite = null!;
    public TallyBar Gold = null!;

    /// <summary>A copy of it flies to the player's gold.</summary>
    public Image GoldBar = null!;

    public GoldCounter Purse = null!;

    public TimeLeftText NextGold = null!;
    public BuyProductButton BuyWagonButton = null!;
    public Button GetButton = null!;

    /// <summary>Tells why the buttons can't be pressed.</summary>
    public SceneObject OfflineNote = null!;

    public PopupLesson Lesson = null!;

    private IGoldMine? mine;

    protected override bool CanConfigure => GoldMine.instance is not null && Reachability.instance is not null;

    protected override void Configure(object? action)
    {
        mine = GoldMine.instance!;
        mine.StateChanged += ConfigurePopup;
        GoldMineCollect.OnCollectResult += OnCollectResult;
        // The collection event is static and the mine is a shared instance, so both would go on
        // calling this popup after its end if the handlers stayed.
        UntilDestroyed(() =>
        {
            mine.StateChanged -= ConfigurePopup;
            GoldMineCollect.OnCollectResult -= OnCollectResult;
        });
        NextGold.TimeLeft = () => mine.SecondsToNext;
        ConfigurePopup();
        if (mine.CurrentState == GoldMineState.Covered) Lesson.Begin(GoldMine.PopupTutorial);
    }

    /// <summary>Only the server sells the wagon and hands out the gold.</summary>
    protected override void Update()
    {
        // Before Configure has run there is no mine to ask.
        if (mine is null) return;
        bool isOnline = Reachability.instance!.InternetReachable;
        GetButton.Interactable = isOnline && mine.GoldAvailable > 0;
        BuyWagonButton.GetComponent<Button>()!.Interactable = isOnline;
        OfflineNote.Active = !isOnline && FrameChanger.Current >= Uncovered;
    }

    private void ConfigurePopup()
    {
        // The first fitting arm wins, so a full mine must be tested before one that merely
        // produces, and the arms without a state come last. With 3 of 8 dynamites the frame is
        // Blasted and the text "blasted"; with 8 of 8 the frame stays and the text becomes
        // "cleared".
        var (dynamites, total) = (mine!.CalcCollectedDynamites(), mine.LevelsWithDynamite.Count);
        (FrameChanger.Current, string text) = mine.CurrentState switch
        {
            GoldMineState.Producing when mine.GoldFull => (Full, "popup.gold_mine.full"),
            GoldMineState.Producing => (Producing, "popup.gold_mine.producing"),
            GoldMineState.Uncovered => (Uncovered, "popup.gold_mine.uncovered"),
            _ when dynamites == 0 => (Untouched, "popup.gold_mine.covered"),
            _ => (Blasted, dynamites < total ? "popup.gold_mine.blasted" : "popup.gold_mine.cleared"),
        };
        FrameChanger.UpdateVisibility();
        Description.Say(text);
        Dynamite.Show(dynamites, total);
        Gold.Show(mine.GoldAvailable, mine.GoldMax);
        BuyWagonButton.Product = mine.WagonProductId;
        BuyWagonButton.Configure(external: true);
        Scene.Show(mine);
    }

    /// <summary>
    /// A result other than Finished closes the popup. A finished one without gold leaves it open
    /// but shows nothing; only a positive amount sets off the sound, the wagon and the flight.
    /// </summary>
    private void OnCollectResult(Result result)
    {
        if (result != Result.Finished) Actions.CloseThisPopup();
        if (result != Result.Finished || mine!.LastGoldCollected is not (> 0 and var gold)) return;
        SoundController.Say(Sounds.MineCart);
        Scene.Wagon.Puppet.Play("active", 1);
        StartRoutine(BringHome(gold));
    }

    /// <summary>The counter in view rises when the gold is there, or when the popup closes before.</summary>
    private IEnumerator BringHome(int gold)
    {
        // Lowers the counter before the flight, so that the new total is not seen too early.
        // Release must give back the same amount.
        MapUiController.instance?.AddModifierRemoveGold(gold);
        try
        {
            // The panel first makes room for the countdown, which moves the bar.
            yield return null;
            yield return MapGain.Fly(GoldBar.Sprite, GoldBar.Transform.Position, Purse.Icon, FlightSeconds, Sounds.RewardFly);
        }
        finally
        {
            MapUiController.instance?.Release(new RewardItem(ProductId.GoldBar, gold));
        }
        // Stands after the finally block, so it is reached only when the flight was completed; a
        // routine stopped on the way still releases the gold but rolls out no wagon.
        Scene.RollOutWagon();
    }
}
