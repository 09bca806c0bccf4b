namespace Noxa.LevelEditor;

/// <summary>What the episode editor's buttons do.</summary>
public sealed class EpisodeEditorCommands : Component
{
    public EpisodeSerializer Episode = null!;
    public Text Title = null!;
    public Text Note = null!;

    /// <param name="step">From the episode that is shown; 0 shows that one as it was last saved.</param>
    public void Show(int step)
    {
        Episode.EpisodeId = Math.Clamp(Episode.EpisodeId + step, 1, EpisodeLayouts.Read().Count);
        (Title.Value, Note.Value) = ($"Episode {Episode.EpisodeId}", "Drag pins, gate and inhabitants. Save before you go on.");
        try
        {
            Episode.Preview();
        }
        catch (Exception error) when (error is FormatException || Attempt.IsDiskFault(error))
        {
            Note.Value = $"{Episode.DraftFile} can't be read: {error.Message}";
        }
    }

    public void Save()
    {
        if (Episode.Target is null) return;
        try
        {
            Episode.Serialize();
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            Note.Value = $"Not saved: {error.Message}";
            return;
        }
        Clipboard.Text = Episode.DraftFile;
        Note.Value = "Saved; the file's path is on the clipboard. Copy the file into content/episodes to ship it.";
    }

    protected override void Start() => Show(0);
}
