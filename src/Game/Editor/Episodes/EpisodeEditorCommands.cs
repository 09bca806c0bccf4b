namespace Noxa.LevelEditor;

/// <summary>What the episode editor's buttons do. Whoever goes on or closes the window keeps what was moved.</summary>
public sealed class EpisodeEditorCommands : Component
{
    public EpisodeSerializer Episode = null!;
    public Text Title = null!;
    public Text Note = null!;

    /// <param name="step">From the episode that is shown.</param>
    public void GoOn(int step)
    {
        if (!Write(Episode.Keep)) return;
        Episode.EpisodeId = Math.Clamp(Episode.EpisodeId + step, 1, EpisodeLayouts.Read().Count);
        Revert();
    }

    public void Revert() => Show(asShipped: false);

    public void ShowShipped()
    {
        Show(asShipped: true);
        if (Episode.IsChanged) Note.Value = "The game's own layout. It replaces your draft when you go on; 'Revert' shows that again.";
    }

    public void Save()
    {
        if (Episode.Target is null || !Write(Episode.Serialize)) return;
        Clipboard.Text = Episode.DraftFile;
        Note.Value = "Saved; the file's path is on the clipboard. Copy the file into content/episodes to ship it.";
    }

    protected override void Start() => Revert();

    protected override void OnQuit() => Write(Episode.Keep);

    private void Show(bool asShipped)
    {
        (Title.Value, Note.Value) = ($"Episode {Episode.EpisodeId}", "Drag pins, gate and inhabitants.");
        try
        {
            Episode.Preview(asShipped);
        }
        catch (Exception error) when (error is FormatException || Attempt.IsDiskFault(error))
        {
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
            Note.Value = $"Not saved: {error.Message}";
            return false;
        }
    }
}
