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
            Show(EpisodePopups.Completed, episode);
            // A closed gate shows the levels' background behind it, and there is none behind the last.
            if (episode < last) Show(EpisodePopups.Locked, episode);
            Show(EpisodePopups.Unlocked, episode);
        }
        this.ClosePanel();

        static void Show(string popup, int episode) =>
            Flow.instance!.QueueAction(new EpisodePopup { Popup = popup, Level = new Level(1, episode, 1) });
    }
}
