namespace Noxa;

/// <summary>What the team would bring a player who isn't in it yet.</summary>
public sealed class OrvioTeamBenefitsPopupConfigurator : TeamInfoConfigurator
{
    protected override void Configure(object? action)
    {
        base.Configure(action);
        if (IsUnlocked) TeamWay.Shown?.MarkEndSeen();
    }
}
