/*
 * Counts hits towards a leap, shows the leap's readiness to give, and keeps the view in place
 * until its last gift is out. ShowHits brings shownHits level with the element's count, called
 * from updates, arriving gold, the late update and the special move. AwaitingSpecialMove sets
 * hasLeapt, which lets OnUpdate show the charge sign after landing, and the Spawner's Closed
 * callback, Rest, clears it again.
 */
namespace Noxa.Switcher.View;

/// <summary>Leaps onto another element after enough hits, takes it, and gives where it has landed.</summary>
public abstract class HoppingGeneratorView : TwoStepMoverView, ISpawning, ILateUpdate
{
    private const float GaugeSeconds = 0.3f;

    private ProgressAnimationController gauge = null!;
    private int shownHits;
    private bool isHitByGold;
    private bool hasLeapt;

    [NotCopied]
    public Spawner Spawner { get; private set; } = null!;

    private HoppingGenerator Hopper => (HoppingGenerator)BaseElement;

    private int Hits => (int)Hopper.ActivationCount.Current;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        gauge = ProgressAnimationController.PutOn(Body!);
    }

    public void ElementLateUpdate() => ShowHits();

    public override void AwaitingSpecialMove()
    {
        ShowHits();
        hasLeapt = true;
        base.AwaitingSpecialMove();
    }

    protected virtual Thrower? MakeThrower() => null;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        isHitByGold = element.ActivatedByGoldTile();
        var sign = new ChargeSign(this) { Shakes = true, Note = 0 };
        Spawner = new Spawner(this) { Sign = sign, Thrower = MakeThrower(), Closing = "spawnEnd", Closed = Rest };
    }

    protected override void OnGoldTileCreation() => ShowHits();

    protected override void OnUpdate(bool isOnBoard)
    {
        // A rise on a view hit by gold waits for OnGoldTileCreation, or at the latest the late
        // update or the special move; a drop shows at once.
        if (!isHitByGold || Hits < shownHits) ShowHits();
        Spawner.Sign!.Show(hasLeapt && !IsUnderWay && Traveller.HasLanded && !Spawner.IsBusy && Hopper.Generation.Ready);
        base.OnUpdate(isOnBoard);
    }

    /// <summary>
    /// The closing motion is checked by name because it may still play once the Spawner is no
    /// longer busy.
    /// </summary>
    protected override bool IsElementReadyToRemove() =>
        !Spawner.IsBusy && Body!.LastState is not { IsPlaying: true, Name: "spawnEnd" } && base.IsElementReadyToRemove();

    private void Rest() => hasLeapt = false;

    /// <summary>
    /// Jumps straight to the present count: from 1 shown to 3 counted, only "active3" plays. A drop
    /// moves the gauge back without sound or motion.
    /// </summary>
    private void ShowHits()
    {
        if (Hits == shownHits || Spawner.IsBusy) return;
        if (Hits > shownHits)
        {
            SoundHit(Hits);
            PlayAnimation($"active{Hits}");
        }
        gauge.MoveTo((shownHits = Hits) / Hopper.ActivationCount.Needed, GaugeSeconds);
    }
}
