namespace Noxa;

/// <summary>The way to the team, and the good news at its end.</summary>
public sealed class OrvioTeamUnlockInfoPopupConfigurator : TeamInfoConfigurator
{
    public AudioClip? OnFeatureUnlockedClip;

    public override void OnPopupShowed()
    {
        if (IsUnlocked) SoundController.instance?.PlaySound(OnFeatureUnlockedClip, loop: false);
    }

    protected override void Configure(object? action)
    {
        base.Configure(action);
        if (TeamWay.Any is { Remaining: 0 } way) way.MarkEndSeen();
    }
}
