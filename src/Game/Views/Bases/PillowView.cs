/*
 * Drives the motions, sounds and sorting layer of a plain piece made of several puppets.
 * PlayAnimation picks the puppet for a motion and starts PlayAnimationRoutine, which runs until
 * that puppet stops. Meanwhile pillowAnimationIsPlaying can hold back movement. Eyes and mouth
 * keep flags of their own, so that closing can be skipped where nothing is open. OnObjectSpawn
 * clears what the last use left behind, because views are pooled.
 */
using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>The plain coloured piece. It is several puppets in one: they all play on the body, each its own group of motions.</summary>
[ViewOf(ElementType.Pillow)]
public partial class PillowView : AnimatedElementView
{
    public enum PillowAnimations
    {
        Idle = 0,
        Eat = 1,
        BlowOut = 2,
        BlowIn = 3,
        Active = 4,
        ComboBlink = 5,
    }

    /// <summary>The body.</summary>
    public Puppet Animator = null!;
    public Puppet Base = null!;
    public Puppet Eyes = null!;
    public Puppet EyesOpener = null!;
    public Puppet ComboBlink = null!;

    public AudioClip? BlinkClip;
    public AudioClip? BlowInClip;
    public AudioClip? EatenClip;
    public AudioClip? DestroyClip;

    /// <summary>
    /// Set only for BlowIn and ComboBlink, and cleared when a routine ends or the view spawns;
    /// while it is set, the piece is not ready to move.
    /// </summary>
    private bool pillowAnimationIsPlaying;
    private bool eyesOpened;
    /// <summary>
    /// A copy, because the rules blank an element before its view leaves, and the counter and the
    /// destroy particles may still ask for the colour.
    /// </summary>
    private ElementColor color;

    [NotCopied]
    public bool MouthOpened { get; private set; }

    /// <summary>The cell of whoever shot it.</summary>
    [NotCopied]
    public Position ShooterPosition { get; private set; }

    [NotCopied]
    public Position TargetPosition { get; private set; }

    protected override Flights Flights => Flights.Thrown;

    protected override bool LeavesDebris => false;

    public override void Furnish(ElementKey key) => ElementLook.AddPillow(this, key);

    /// <summary>
    /// The returned routine ends with the motion, so a caller can wait for it. Only BlowIn and
    /// ComboBlink heed playSound; Idle and BlowOut are silent either way. Eat and Active have no
    /// case here and throw.
    /// </summary>
    public Routine PlayAnimation(PillowAnimations animationType, bool playSound)
    {
        switch (animationType)
        {
            case PillowAnimations.Idle:
                Base.Play("idle");
                Eyes.Play("idle");
                // Base and Eyes go idle as well, but only the body's motion is waited for.
                return StartRoutine(PlayAnimationRoutine("idle", Animator));
            case PillowAnimations.BlowOut:
                return StartRoutine(PlayAnimationRoutine("blowout", Base));
            case PillowAnimations.BlowIn:
                // Lifts the piece among the effects while it is blown in. The routine does not
                // lower it again; OnObjectSpawn does.
                SetLayer(Layers.Effects);
                Eyes.Play("comboActive");
                pillowAnimationIsPlaying = true;
                if (playSound) PlayAudioClip(BlowInClip);
                return StartRoutine(PlayAnimationRoutine("comboActive", Base));
            case PillowAnimations.ComboBlink:
                pillowAnimationIsPlaying = true;
                if (playSound) PlayAudioClip(BlinkClip);
                return StartRoutine(PlayAnimationRoutine("active", ComboBlink));
            default:
                throw new ArgumentException("Unsupported animation name!");
        }
    }

    public virtual void OpenEyes()
    {
        EyesOpener.Play("open");
        eyesOpened = true;
    }

    public virtual void CloseEyes()
    {
        // Without this, each spawn would play "close" on eyes that were never opened.
        if (!eyesOpened) return;
        eyesOpened = false;
        EyesOpener.Play("close");
    }

    public void OpenMouth()
    {
        MouthOpened = true;
        Animator.Play("blink");
    }

    public void CloseMouth()
    {
        MouthOpened = false;
        Animator.Play("idle");
        Eyes.Play("idle");
    }

    public virtual void WasEaten() => PlayAudioClip(EatenClip);

    public void Ate() => MadeVisible();

    public void Shoot(Position shooter, Position target) => (ShooterPosition, TargetPosition) = (shooter, target);

    public ElementColor GetColorForCounter() => color;

    public override bool ShouldShowDestroyParticles() => color != ElementColor.Purple;

    protected override bool IsElementReadyToAnimateMovement() => !pillowAnimationIsPlaying && !IsLocked;

    /// <summary>Pieces that only change places stay among the others.</summary>
    protected override bool ForceVisibilityOnMovement() => false;

    protected override void OnInit(Element element)
    {
        color = element.Color;
        base.OnInit(element);
    }

    /// <summary>
    /// Closes eyes and mouth before the idle motion starts, and puts the piece back on the pillow
    /// layer in case BlowIn had lifted it. Shooter and target go back to default, so no earlier
    /// shot is read from a reused view.
    /// </summary>
    protected override void OnObjectSpawn()
    {
        base.OnObjectSpawn();
        CloseEyes();
        if (MouthOpened) CloseMouth();
        pillowAnimationIsPlaying = false;
        (ShooterPosition, TargetPosition) = (default, default);
        Transform.LocalScale = Vector3.One;
        SetElementSortingLayer(Layers.Pillows);
        PlayAnimation(PillowAnimations.Idle, playSound: true);
    }

    protected override void OnMovementStarted()
    {
        if (MouthOpened) CloseMouth();
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.Destroy) PlayAudioClip(DestroyClip);
        if (MouthOpened) CloseMouth();
    }

    /// <summary>
    /// Wakes the puppet's object first, then plays. The frame's pause comes before IsPlaying is
    /// first read, so the motion has had time to begin. UpdateSlots gets true for "idle" and false
    /// for names such as "blowout" or "comboActive".
    /// </summary>
    protected virtual IEnumerator PlayAnimationRoutine(string name, Puppet animator)
    {
        animator.SceneObject.Active = true;
        animator.Play(name);
        yield return null;
        UpdateSlots(name.Contains("idle"));
        while (animator.IsPlaying) yield return null;
        pillowAnimationIsPlaying = false;
    }

    /// <summary>For pieces that wear something which changes between rest and play.</summary>
    protected virtual void UpdateSlots(bool idle)
    {
    }

    /// <summary>
    /// A new layer takes effect only with the next order, so the present order is given again.
    /// </summary>
    private void SetLayer(string layer)
    {
        SetElementSortingLayer(layer);
        SetElementOrder(OrderingLayer);
    }
}
