using System.Collections;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows a gate that opens by itself, and sells the key to it.</summary>
public sealed class EpisodeLockCountdownConfigurator : PopupConfigurator
{
    private const string Opening = "active";

    public Level Level;
    public EpisodeLockCountdown? CountdownTime;
    public EpisodeLockCountdownPercent? CountdownPerecent;
    public BuyProductButton? UnlockNowButton;

    /// <summary>Of the episode behind the gate.</summary>
    public EpisodeBackgroundSetter? Background;

    /// <summary>Opens little by little, and is open when the waiting is over.</summary>
    public Puppet? Gate;

    protected override bool CanConfigure => PlayerProgress.instance is not null;

    protected override void Configure(object? action)
    {
        if (action is EpisodePopup episode && episode.Level.IsValid()) Level = episode.Level;
        if (Background.IsAlive())
        {
            Background.EpisodeId = Level.EpisodeId + 1;
            Background.Configure();
        }
        CountdownTime?.Level = Level;
        CountdownPerecent?.Level = Level;
        if (UnlockNowButton.IsAlive()) UnlockNowButton.Configure(external: true);
        StartRoutine(OpenGate());
    }

    private IEnumerator OpenGate()
    {
        while (!Gate.IsAlive()) yield return null;
        float left = PlayerProgress.instance!.GetSecondsToUnlockNextLevel(Level);
        if (left <= 0) yield break;
        float progress = EpisodeLockCountdown.GetProgress(Level);
        var state = Gate.Play(Opening);
        state.Time = progress * state.Duration;
        state.TimeScale = (1 - progress) * state.Duration / left;
    }
}
