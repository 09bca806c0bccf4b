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
        int last = Need(PlayerProgress.instance).LastLevel.EpisodeId;
        for (int episode = last; episode >= 1; episode--)
        {
            // A gate shows the land behind it, and there is none behind the last.
            string[] gates = episode < last ? [EpisodePopups.Locked, EpisodePopups.Unlocked] : [];
            foreach (string scene in gates.Prepend(EpisodePopups.Completed))
                Flow.instance!.QueueAction(new EpisodePopup { Popup = scene, Level = new Level(1, episode, 1) });
        }
        this.ClosePanel();
    }
}
