/*
 * Moves between episodes and saves, reverts or compares their layouts through EpisodeSerializer.
 * Each command that writes goes through Write, which reports a disk fault in Note and returns
 * false, so the command stops before anything else is shown. Show then sets title and note and has
 * the layout previewed.
 */
namespace Noxa.LevelEditor;

/// <summary>
/// What the episode editor's buttons do. Whoever goes on or closes the window keeps what was moved; what was saved goes only by a click.
/// </summary>
public sealed class EpisodeEditorCommands : Component
{
    public EpisodeSerializer Episode = null!;
    public Text Title = null!;
    public Text Note = null!;

    /// <param name="step">From the episode that is shown.</param>
    public void GoOn(int step)
    {
        // If the moves can't be kept, the episode stays open, so they are not lost by going on.
        if (!Write(Episode.Keep)) return;
        // The step is held within the layouts: -1 at episode 1 stays at 1, and +1 at the last
        // stays there.
        Episode.EpisodeId = Math.Clamp(Episode.EpisodeId + step, 1, EpisodeLayouts.Read().Count);
        Show(asShipped: false);
    }

    public void Revert()
    {
        // While the shipped layout hides the draft, nothing is forgotten and the draft merely
        // comes back. Only otherwise does a click discard it.
        if (Episode.HidesDraft || Write(Episode.Forget)) Show(asShipped: false);
    }

    public void ShowShipped()
    {
        if (!Write(Episode.Keep)) return;
        Show(asShipped: true);
        // Comes after Show, which writes a note of its own. If no draft is hidden, that note
        // stays.
        if (Episode.HidesDraft) Note.Value = "The game's own layout. 'Save' puts it in the place of yours, 'Revert' shows yours again.";
    }

    public void Save()
    {
        if (Episode.Target is null || !Write(Episode.Serialize)) return;
        Clipboard.Text = Episode.DraftFile;
        Note.Value = "Saved; the file's path is on the clipboard. Copy the file into content/episodes to ship it.";
    }

    protected override void Start() => Show(asShipped: false);

    /// <summary>
    /// The result is ignored, so a failed write doesn't hold up quitting.
    /// </summary>
    protected override void OnQuit() => Write(Episode.Keep);

    private void Show(bool asShipped)
    {
        Title.Value = $"Episode {Episode.EpisodeId}";
        Note.Value = Episode.HasUnsaved
            ? "You have moved something and not saved it yet. 'Revert' goes back to what you saved last."
            : "Drag pins, gate and inhabitants.";
        try
        {
            Episode.Preview(asShipped);
        }
        catch (Exception error) when (error is FormatException || Attempt.IsDiskFault(error))
        {
            // Replaces the note set above, as an unreadable layout matters more than the hint to
            // drag.
            Note.Value = $"{Episode.DraftFile} can't be read: {error.Message}";
        }
    }

    private bool Write(Action save)
    {
        try
        {
            save();
            return true;
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            // Only disk faults are caught here; other exceptions go on to the caller.
            Note.Value = $"Not saved: {error.Message}";
            return false;
        }
    }
}
