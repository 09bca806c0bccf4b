using System.Collections;
using System.Numerics;
using Noxa.Backend;
using Noxa.StateFlow;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa;

/// <summary>
/// The booster machine before a level: first the chest whose diamonds fill it, then what it gives. Who has emptied the chest once need not
/// do it by hand again when that is all that keeps the machine from running.
/// </summary>
public sealed class SpecialBoostersPopupConfigurator : Component
{
    public const string Tutorial = "popupSpecialBoosters";

    private const float LidTime = 0.3f, FlightTime = 0.5f, FlightHeight = 70, FillTime = 0.6f;

    /// <summary>All that belongs to the diamonds.</summary>
    public SceneObject CollectedContainer = null!;

    public TallyBar Collected = null!;
    public PuppetGraphic Chest = null!;
    public Text ToCollectAmount = null!;

    /// <summary>Takes the place of the claim button while the chest is empty.</summary>
    public SceneObject Waiting = null!;

    public TimeLeftText RechargeTimer = null!;
    public Button ClaimButton = null!;
    public BuyProductButton BuyClaimButton = null!;

    /// <summary>Flies from the chest to <see cref="DiamondAnimationEnd"/>.</summary>
    public RectTransform Diamond = null!;

    public Transform DiamondAnimationEnd = null!;
    public SpecialBoostersCollect CollectAction = null!;
    public SpecialBoostersMachineConfigurator MachineConfigurator = null!;

    private bool PopupShowed, IsCollecting;
    private int PrevCollectedAmount;
    private int shownReady;

    private static ISpecialBoostersState BoosterMachine => SpecialBoosters.instance!;

    private static bool ChestIsEnough => BoosterMachine.CollectedAmount + BoosterMachine.AvailableToCollectAmount >= BoosterMachine.TargetAmount;

    private static bool TutorialCompleted => Tutorials.instance?.IsDone(Tutorial) == true;

    /// <returns>Whether the machine helps in this level, and shows itself.</returns>
    public bool Configure(Level level, bool isNightmare)
    {
        SceneObject.Active = SpecialBoosters.instance?.IsActive(level, isNightmare) == true;
        if (!SceneObject.Active) return false;
        TrackingEvents.instance?.SpecialBoostersActive(BoosterMachine.CanDrawBoosters() ? SpecialBoostersStage.Draw : SpecialBoostersStage.Collect);
        Options.instance?.UseStellarFieldBooster = false;
        RechargeTimer.TimeLeft = () => BoosterMachine.SecondsToNextRecharge;
        (BuyClaimButton.Level, BuyClaimButton.Nightmare) = (level, isNightmare);
        if (IsCollecting) return true;
        Show();
        if (PopupShowed) OnPopupShowed();
        return true;
    }

    public void OnPopupShowed()
    {
        PopupShowed = true;
        if (!SceneObject.Active || IsCollecting) return;
        if (BoosterMachine.CanDrawBoosters()) StartRoutine(MachineConfigurator.OpenNewWindow());
        else if (TutorialCompleted && (ChestIsEnough || BoosterMachine.SecondsToNextRecharge == 0)) CollectByClaim();
    }

    public void CollectByClaim() => Collect(SpecialBoostersCollectionSource.Normal);

    protected override void OnEnable() => SpecialBoostersCollect.OnCollectResult += OnCollectResult;

    protected override void OnDisable()
    {
        SpecialBoostersCollect.OnCollectResult -= OnCollectResult;
        IsCollecting = Diamond.SceneObject.Active = false;
    }

    protected override void Update()
    {
        if (IsCollecting || !CollectedContainer.Active) return;
        if (BoosterMachine.AvailableToCollectAmount != shownReady) ShowChest();
        if (BoosterMachine.JustBoughtBM > 0 && Flow.instance?.CurrentAction is LevelPopup { IsOpen: true }) CollectWhatWasBought();
    }

    private void Show()
    {
        bool runs = BoosterMachine.CanDrawBoosters();
        (CollectedContainer.Active, MachineConfigurator.SceneObject.Active) = (!runs, runs);
        MachineConfigurator.ConfigureBoosters(BoosterMachine.UnlockedBoosters);
        Collected.Show(BoosterMachine.CollectedAmount, BoosterMachine.TargetAmount);
        ShowChest();
    }

    private void ShowChest()
    {
        shownReady = BoosterMachine.AvailableToCollectAmount;
        ToCollectAmount.Value = $"{shownReady}";
        (ClaimButton.SceneObject.Active, ClaimButton.Interactable, Waiting.Active) = (shownReady > 0, true, shownReady == 0);
        // Nobody shall pay for what lies in the chest.
        BuyClaimButton.SceneObject.Active = TutorialCompleted && BoosterMachine.MachineStartPrice > 0 && !ChestIsEnough;
        BuyClaimButton.ProductAmount = BoosterMachine.MachineStartPrice;
        BuyClaimButton.Configure(external: true);
    }

    private void CollectWhatWasBought()
    {
        TrackingEvents.instance?.SpecialBoostersMachineBought(BoosterMachine.JustBoughtBM);
        BoosterMachine.JustBoughtBM = 0;
        Collect(SpecialBoostersCollectionSource.Buy);
    }

    private void Collect(SpecialBoostersCollectionSource source)
    {
        if (IsCollecting) return;
        (IsCollecting, PrevCollectedAmount) = (true, BoosterMachine.CollectedAmount);
        ClaimButton.Interactable = BuyClaimButton.SceneObject.Active = false;
        Tutorials.instance?.SetDone(Tutorial);
        SpecialBoostersMachineConfigurator.ForgetWhatWasSeen();
        var collection = DataAsset.Copy(CollectAction);
        collection.CollectionSource = source;
        Flow.instance?.StartAction(collection);
    }

    private void OnCollectResult()
    {
        if (IsCollecting) StartRoutine(AnimateCollection());
    }

    private IEnumerator AnimateCollection()
    {
        Chest.Puppet.Play("open", 1);
        SoundController.Say(Sounds.ChestOpen);
        yield return Wait.Seconds(LidTime);
        ToCollectAmount.Value = "0";
        yield return FlyDiamond();
        SoundController.Say(Sounds.BoosterMachineGem);
        Chest.Puppet.Play("close", 1);
        for (float time = 0; time < FillTime; time += Time.DeltaTime)
        {
            float amount = float.Lerp(PrevCollectedAmount, BoosterMachine.CollectedAmount, TweenHelper.EaseOutCubic(time / FillTime));
            Collected.Show((int)MathF.Round(amount), BoosterMachine.TargetAmount);
            Collected.Bar.Value = amount / Math.Max(1, BoosterMachine.TargetAmount);
            yield return null;
        }
        IsCollecting = false;
        Show();
        if (!BoosterMachine.CanDrawBoosters()) yield break;
        SoundController.Say(Sounds.BoosterMachineOn);
        yield return MachineConfigurator.Appear();
        yield return MachineConfigurator.OpenNewWindow();
    }

    private IEnumerator FlyDiamond()
    {
        Diamond.SceneObject.Active = true;
        for (float time = 0; time < FlightTime; time += Time.DeltaTime)
        {
            float way = time / FlightTime;
            var lift = Transform.TransformVector(Vector3.UnitY * FlightHeight * MathF.Sin(way * MathF.PI));
            Diamond.Position = Vector3.Lerp(Chest.Transform.Position, DiamondAnimationEnd.Position, way) + lift;
            yield return null;
        }
        Diamond.SceneObject.Active = false;
    }
}
