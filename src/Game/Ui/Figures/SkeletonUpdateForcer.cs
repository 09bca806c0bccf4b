namespace Noxa;

/// <summary>Puts the figure beside it into its pose once, as soon as it has a drawing, without waiting for its motion to move on.</summary>
public sealed class SkeletonUpdateForcer : Component
{
    private bool UpdateForced;

    protected override void Update()
    {
        if (UpdateForced || GetComponent<Puppet>() is not { Data: not null } figure) return;
        figure.RefreshPose();
        (UpdateForced, Enabled) = (true, false);
    }
}
