using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugAllEpisodePopupTrigger : Component, IDebugSection
{
    public Node[] Furnish() => [Deed("Show the popups of all episodes", Trigger)];

    /// <summary>What is queued last runs first, so they are seen from the first episode on.</summary>
    public void Trigger()
    {
        for (int episode = Need(PlayerProgress.instance).LastLevel.EpisodeId; episode >= 1; episode--)
        {
            foreach (string scene in (string[])[EpisodePopups.Completed, EpisodePopups.Locked, EpisodePopups.Unlocked])
                Flow.instance!.QueueAction(new EpisodePopup { Popup = scene, Level = new Level(1, episode, 1) });
        }
        this.ClosePanel();
    }
}
