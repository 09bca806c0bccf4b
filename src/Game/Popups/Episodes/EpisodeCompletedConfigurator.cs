/*
 * Fills the popup for a finished episode with its number and land, and queues a share of it.
 * Configure settles EpisodeId first, because the header, the background and TrySendOGEpisode all
 * read it.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Celebrates an episode whose levels are all won.</summary>
public sealed class EpisodeCompletedConfigurator : PopupConfigurator
{
    /// <summary>"{0}" is the episode.</summary>
    public LocalizedText? Header;
    public int EpisodeId = 1;
    public EpisodeBackgroundSetter? Background;

    /// <summary>Cheers once the popup stands.</summary>
    public Puppet? Character;

    protected override bool CanConfigure => true;

    public void TrySendOGEpisode() => Actions.QueueAction(new OpenGraphEpisode { Type = OG.TypeLand.Completed, EpisodeId = EpisodeId });

    public override void OnPopupShowed()
    {
        if (Character.IsAlive()) Character.Play("active");
    }

    protected override void Configure(object? action)
    {
        // Any other action, or an invalid level, leaves EpisodeId as it was, 1 by default.
        if (action is EpisodePopup episode && episode.Level.IsValid()) EpisodeId = episode.Level.EpisodeId;
        Header.Say(null, $"{EpisodeId}");
        if (!Background.IsAlive()) return;
        Background.EpisodeId = EpisodeId;
        Background.Configure();
    }
}
