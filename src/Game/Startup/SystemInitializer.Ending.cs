/*
 * Ends the running board, starts the level ends still queued and lets a local session finish
 * before it saves, so that the save comes after their changes. If the base systems are not up,
 * only the outbox is closed.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Sees to it that the end of the program costs the player nothing.</summary>
public sealed partial class SystemInitializer
{
    private SaveWatch? SaveWatch { get; set; }

    protected override void OnQuit()
    {
        if (!ReferenceEquals(instance, this)) return;
        if (BaseSystemsInitialized) FinishPlay();
        Outbox?.Close();
    }

    private void FinishPlay()
    {
        SingleInstance.FindRunning<GameBoardController>()?.EndAtOnce();
        // Copied to an array first, as starting an action may change the queue.
        foreach (var end in Flow!.QueuedActions.OfType<LevelEnd>().ToArray()) end.Start();
        (GameSession as LocalSession)?.FinishOnDevice();
        SteadyTime.Note();
        Persistence.SaveAgain();
    }

    private void CreateSaveWatch() => SaveWatch = new SaveWatch(Persistence, Flow!, ActionTemplates.ShowSaveFailed);
}
