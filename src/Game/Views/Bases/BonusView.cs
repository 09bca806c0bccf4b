/*
 * Base for bonus views, with a life of Furnish, Spawn and Activate that derived classes fill in
 * through virtual methods. Spawn starts the Spawning routine and then calls UpdateSlots; here
 * Spawning merely waits a frame before it reports that it is done.
 */
using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>A bonus on the board: it appears with a show, waits, and fires.</summary>
public class BonusView : ElementView
{
    public AudioClip? SpawnClip;
    public AudioClip? ActivationClip;

    /// <summary>Never wears out.</summary>
    public bool IsInfinite;

    public Puppet BonusArmature = null!;

    /// <summary>
    /// Set at the end of Spawning, so an override of that routine must set it itself or run the
    /// base one.
    /// </summary>
    [NotCopied]
    public bool IsDoneSpawning { get; protected set; }

    public override void Furnish(ElementKey key) => BonusArmature = ElementLook.AddBody(this, key);

    public virtual void Spawn()
    {
        StartRoutine(Spawning());
        UpdateSlots();
    }

    public virtual bool IsReadyToActivate() => true;

    public virtual void Activate()
    {
    }

    public virtual void Hide()
    {
    }

    /// <summary>
    /// Replaces the local depth alone, so a move in X and Y is not disturbed.
    /// </summary>
    public override void SetZ(float z) => Transform.LocalPosition = Transform.LocalPosition with { Z = z };

    protected virtual IEnumerator Spawning()
    {
        yield return null;
        IsDoneSpawning = true;
    }

    protected virtual void UpdateSlots()
    {
    }
}
