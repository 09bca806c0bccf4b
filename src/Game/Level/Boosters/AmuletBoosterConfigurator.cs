using Noxa.Animation;

namespace Noxa;

/// <summary>The amulet that the player brings into the level. It appears over the board and flies to its place beside it.</summary>
public sealed class AmuletBoosterConfigurator : Component
{
    private const float FlightTime = 0.6f, ShrinkTime = 0.4f, LandedScale = 0.7f;

    /// <summary>The amulet's place, on which <see cref="ItemSpawner"/> shows it.</summary>
    public SceneObject? Image;

    /// <summary>Says that the amulet can be lost.</summary>
    public LocalizedText? LostText;

    public AmuletBoosterManager.AmuletBoosterType BoosterType;

    /// <summary>Shows only what the level was started with.</summary>
    public bool OnLevel;

    [NotCopied]
    public bool hasAmulet { get; private set; }

    /// <summary>The amulet has landed.</summary>
    [NotCopied]
    public bool IsDoneAnimating { get; private set; }

    private IAmuletBooster? Best => AmuletBoosterManager.Instance?.GetBestByType(BoosterType);

    public void Configure()
    {
        IsDoneAnimating = false;
        if (Image.IsAlive()) Image.Active = false;
        if (LostText.IsAlive()) LostText.Enabled = false;
        var best = OnLevel && Game.instance is not { AmuletActive: true } ? null : Best;
        hasAmulet = best is not null;
        if (best is null) return;
        GetComponentInChildren<ItemSpawner>(includeInactive: true)?.SpawnIconByProductId(
            best.GetId(), AmuletBoosterManager.Instance!.GetAmount(best.GetId()));
        if (LostText.IsAlive()) LostText.Key = best.GetLostTranslationKey();
    }

    public void Reconfigure() => Configure();

    /// <summary>The tutorial points at an amulet that is there already.</summary>
    public void AmuletTutorial()
    {
        if (hasAmulet && Image.IsAlive()) Image.Active = true;
    }

    /// <summary>The amulet that will appear over the board.</summary>
    public ICustomSpawnElement? GetAmuletSpawner() =>
        hasAmulet && Best is { } best ? AmuletSpawner.Make(AmuletBoosterManager.Instance!.GetAmount(best.GetId())) : null;

    /// <param name="customSpawnAnimator">Goes with its board, of which each new start brings another.</param>
    public void AttachCustomSpawnAnimator(ICustomSpawnAnimator customSpawnAnimator) =>
        customSpawnAnimator.OnAnimationFinish += OnAmuletAnimationFinished;

    protected override void OnEnable()
    {
        // In the level it hangs there until the screen goes: the last pieces are still flying when the goals are met.
        if (OnLevel || AmuletBoosterManager.Instance is not { } amulets) return;
        amulets.OnLevelEnd += Configure;
        UntilDisabled(() => amulets.OnLevelEnd -= Configure);
    }

    protected override void Start() => Configure();

    private void OnAmuletAnimationFinished(ICustomSpawnElement element)
    {
        if (element is not AmuletSpawner { SceneObject: var amulet }) return;
        if (!Image.IsAlive())
        {
            Land(amulet);
            return;
        }
        amulet.Transform.Position = amulet.Transform.Position with { Z = Image.Transform.Position.Z };
        Scaler.Assign(amulet).Setup(amulet, LandedScale, 1).XY().Time(ShrinkTime).StartAnimation();
        var flight = Mover.Assign(amulet).Setup(amulet, Image).XY().Curved().Time(FlightTime);
        flight.OnAnimationEnd += Land;
        flight.StartAnimation();
    }

    private void Land(SceneObject? amulet)
    {
        if (Image.IsAlive()) Image.Active = true;
        IsDoneAnimating = true;
        amulet?.Destroy();
    }
}
