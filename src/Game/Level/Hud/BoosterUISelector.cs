/*
 * Plays a figure's active motion when its booster is chosen and its idle motion when it is let go.
 * Until Start has run, both calls do nothing.
 */
using System.Collections;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Lets a booster's figure show that the player has chosen it.</summary>
public sealed class BoosterUISelector : Component
{
    public BoosterType Type;
    public Puppet Bones = null!;

    private Routine? deactivation;
    private bool Initialized;

    public void Select()
    {
        if (!Initialized) return;
        Bones.SceneObject.Active = true;
        Bones.Play("active");
        deactivation?.Stop();
    }

    public void Deselect()
    {
        // While an earlier rest is still waiting, another call leaves the idle motion alone.
        if (Initialized && deactivation is not { IsDone: false }) deactivation = StartRoutine(ComeToRest());
    }

    protected override void Start() => Bones.SceneObject.Active = Initialized = true;

    private IEnumerator ComeToRest()
    {
        yield return Wait.Seconds(Bones.Play("idle").Duration);
    }
}
