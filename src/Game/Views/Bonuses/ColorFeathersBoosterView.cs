/*
 * Runs through three states. At rest the flower turns at its slow pace; once the bonus was
 * activated it turns twice as fast and swells; after Activate a flash takes its place. Update
 * moves the first two on and hides the flash when its time is up, and OnInit sets everything back
 * for a new start.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A flower of feathers that the player has brought along: it turns slower, and bursts when it fires.</summary>
[ViewOf(ElementType.ColorFeathersBooster)]
public sealed class ColorFeathersBoosterView : BonusView
{
    private const float DegreesPerSecond = -141.37167f;
    private const float AwakeDegreesPerSecond = -282.74335f;
    private const float Swollen = 1.28f;

    private float size;
    private bool isAwake;
    private bool isActive;
    private double leavesAt;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        // The body made by the base class becomes the flower. This has to come before
        // BonusArmature is given the flash, or the reference to that body would be lost.
        BonusSpawnArmature = BonusArmature;
        BonusSpawnArmature.Drawing = Pictures.Elements.ColorFeathersActivated;
        BonusArmature = ElementLook.AddFlash(this, ElementColor.Pink);
        ActivationClip = AudioClip.Named(Sounds.Feathers);
    }

    public override void Activate()
    {
        isActive = true;
        PlayAudioClip(ActivationClip);
        BonusSpawnArmature.SceneObject.Active = false;
        BonusArmature.SceneObject.Active = true;
        leavesAt = Time.Now + BonusArmature.Play("active", 1).Duration;
    }

    /// <summary>
    /// False until Activate has run, so it tells that the flash is over: one of 0.5 seconds begun
    /// at 10 gives true from 10.5.
    /// </summary>
    public override bool IsReadyToActivate() => isActive && Time.Now >= leavesAt;

    public override bool ShouldShowDestroyParticles() => false;

    protected override void OnInit(Element element)
    {
        (size, isAwake, isActive, IsDoneSpawning) = (1, false, false, true);
        (Transform.LocalRotation, Transform.LocalScale) = (0, System.Numerics.Vector3.One);
        BonusSpawnArmature.SceneObject.Active = true;
        BonusArmature.SceneObject.Active = false;
    }

    protected override void Update()
    {
        if (isActive)
        {
            if (IsReadyToActivate()) BonusArmature.SceneObject.Active = false;
            return;
        }
        bool wasActivated = Bonus?.WasActivated == true;
        Transform.LocalRotation += (wasActivated ? AwakeDegreesPerSecond : DegreesPerSecond) * Time.DeltaTime;
        if (!wasActivated) return;
        // Played only in the first update after waking; isAwake keeps later ones from starting it
        // over.
        if (!isAwake) BonusSpawnArmature.Play("active");
        isAwake = true;
        // Grows by 1 a second, so it goes from 1 to 1.28 in 0.28 seconds and stays there.
        size = Math.Min(size + Time.DeltaTime, Swollen);
        Transform.LocalScale = new System.Numerics.Vector3(size, size, 1);
    }
}
