namespace Noxa.Design;

/// <summary>Says who a picture shows, unless that is the player.</summary>
public sealed class AvatarTooltipController : TooltipController
{
    protected override bool HasSomethingToSay => base.HasSomethingToSay && GetComponent<AvatarUI>() is not { IsPlayer: true };
}
