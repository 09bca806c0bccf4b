namespace Noxa;

/// <summary>Works on the motion that a puppet played last; without one nothing happens.</summary>
public static class SkeletonArmatureExtension
{
    public static void RestartAnimation(this Puppet component)
    {
        var state = component.LastState;
        state.Time = 0;
        state.Play();
    }

    /// <summary>Jumps to its end, which is told to whoever waits for it.</summary>
    public static void FinalizeAnimation(this Puppet component) =>
        component.Advance(component.LastState.Duration - component.LastState.Time);
}
