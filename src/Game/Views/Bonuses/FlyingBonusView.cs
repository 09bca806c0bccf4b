using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// A bonus that sends something out: it turns round and round, swells when it is woken, and spends itself as the rest flies off.
/// </summary>
public abstract class FlyingBonusView : BonusView
{
    private const float DegreesPerSecond = -282.74335f;
    private const float Swollen = 1.28f;
    private const float Speed = ViewAnimationScales.StellarCircleScale;

    private Vector3 restingScale;
    private float size;
    private bool hasBegun;
    private bool wasActivated;
    private bool isAwake;
    private bool isSpent;
    private double leavesAt;

    /// <summary>Heard when it is woken: it can't fly before the board has settled.</summary>
    protected AudioClip? StirClip { get; set; }

    /// <summary>The part of its last motion after which it may go.</summary>
    protected virtual float SpentAt => 1;

    private bool CanBeRemoved => isSpent && Time.Now >= leavesAt;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        restingScale = BonusArmature.Transform.LocalScale;
    }

    public override void Spawn()
    {
        hasBegun = true;
        base.Spawn();
    }

    public override void Activate()
    {
        if (isSpent) return;
        PlayAudioClip(ActivationClip);
        var state = BonusArmature.Play("spawn");
        state.TimeScale = Speed;
        leavesAt = Time.Now + state.Duration / Speed * SpentAt;
        isSpent = true;
    }

    public override void Hide() => BonusArmature.SceneObject.Active = false;

    public override bool IsReadyToActivate() => CanBeRemoved;

    public override bool ShouldShowDestroyParticles() => false;

    protected override bool IsElementReadyToRemove() => CanBeRemoved;

    protected override void OnInit(Element element)
    {
        (hasBegun, wasActivated, isAwake, isSpent, IsDoneSpawning) = (false, false, false, false, false);
        size = 1;
        BonusArmature.Transform.LocalScale = restingScale;
        BonusArmature.Transform.LocalRotation = 0;
        BonusArmature.SceneObject.Active = true;
    }

    /// <summary>One that has to go without having flown must not hold the board.</summary>
    protected override void OnWillBeRemoved(RemovalType removalType) => Activate();

    protected override void OnUpdate(bool isOnBoard) => wasActivated = Bonus?.WasActivated == true;

    protected override IEnumerator Spawning()
    {
        yield return BurstIntoBeing();
        Rest();
    }

    protected void Rest()
    {
        hasBegun = true;
        BonusArmature.Play("idle");
        IsDoneSpawning = true;
    }

    protected override void Update()
    {
        if (!hasBegun) Rest();
        if (!IsDoneSpawning) return;
        if (!wasActivated)
        {
            BonusArmature.Transform.LocalRotation += DegreesPerSecond * Time.DeltaTime;
            return;
        }
        if (!isAwake) WakeUp();
        if (size >= Swollen) return;
        size = Math.Min(size + Time.DeltaTime, Swollen);
        BonusArmature.Transform.LocalScale = restingScale * new Vector3(size, size, 1);
    }

    private void WakeUp()
    {
        isAwake = true;
        if (isSpent) return;
        PlayAudioClip(StirClip ?? ActivationClip);
        BonusArmature.Play("active", 0);
    }
}
