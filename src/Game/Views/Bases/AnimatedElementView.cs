using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// A view that is drawn as a puppet. Hooks only put names of motions into <see cref="AnimationsToPlay"/>; a routine works them off one by
/// one, and the board waits for it.
/// </summary>
public partial class AnimatedElementView : ElementView
{
    public const float OneFrameTime = 0.016666668f;

    private Puppet? body;
    private Vector3 bodyAtRest;

    /// <summary>The view's main puppet: the first one below it.</summary>
    public Puppet? Body => body.IsAlive() ? body : body = GetComponentInChildren<Puppet>(includeInactive: true);

    public override bool IsUpdating => IsLocked || IsAnimating || AnimationsToPlay.Count > 0;

    protected bool IsOnBoard { get; set; }

    /// <summary>What is heard with a motion; filled in <see cref="OnInit"/>.</summary>
    protected Dictionary<string, AudioClip?> SoundsForAnimations { get; } = [];

    protected override bool LeavesDebris => true;

    public override bool ShouldShowDestroyParticles() => false;

    public override void Furnish(ElementKey key) => ElementLook.AddBody(this, key);

    public override void ActivateByTip()
    {
        if (GetComponentInChildren<Animator>() is { } animator) ApplyShake(animator, looped: false);
        PlayAnimation("idle");
        if (PlayAnimation("active") == 0) PlayAnimation("active1");
    }

    public override void ResetActivationByTip()
    {
        GetComponentInChildren<Animator>()?.Rebind();
        PlayAnimation("idle");
    }

    /// <summary>Derived views call this first: what was queued before it is dropped.</summary>
    protected override void OnInit(Element element)
    {
        AnimationsToPlay.Clear();
        SoundsForAnimations.Clear();
        IsOnBoard = true;
        StartAnimating();
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (isOnBoard != IsOnBoard)
        {
            IsOnBoard = isOnBoard;
            OnIsOnBoardChanged(isOnBoard);
        }
        if (!IsAnimating && AnimationsToPlay.Count > 0) StartAnimating();
    }

    protected override void OnObjectSpawn()
    {
    }

    protected override void OnObjectDestroy() => AnimationsToPlay.Clear();

    protected override void ShowLag(bool begins)
    {
        if (Body is not { } body) return;
        if (begins) bodyAtRest = body.Transform.LocalPosition;
        var way = Transform.Parent?.TransformVector(new Vector3(Lag, 0)) ?? default;
        body.Transform.LocalPosition = bodyAtRest + Transform.InverseTransformVector(way);
    }

    protected virtual void OnShakeFinished()
    {
    }

    protected virtual void OnIsOnBoardChanged(bool currentStatus)
    {
    }
}
