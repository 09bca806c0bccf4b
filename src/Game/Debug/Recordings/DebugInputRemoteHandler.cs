/*
 * Uploads and downloads the level recording and describes the one on the disk. Both keys go
 * through Exchange, which refuses without a server address, lets one transfer run at a time and
 * ends a recording under way. Finish then runs the transfer, clears isBusy and calls UpdateText,
 * since a download may have brought another recording.
 */
using System.Collections;
using Noxa.Internal;
using static Noxa.DebugWidgets;

namespace Noxa;

/// <summary>Describes the last recording of a level, and exchanges it with the debug server.</summary>
public sealed class DebugInputRemoteHandler : Component, IDebugSection
{
    public const string Unreadable = "Failed to load.", NoRecording = "No level has been recorded.";
    private const string Stream = InputHandler.LevelStream;

    private readonly Text LastRecordingLabel = Note(NoRecording), StatusLabel = Note().Named("Status");
    private readonly InputField RemoteIdField = Entry();
    private bool isBusy;

    private static InputHandler Handler => Need(InputHandler.instance);

    public Node[] Furnish() =>
    [
        LastRecordingLabel, Deed("Stop and upload", StopAndUpload),
        Labelled("Remote id", RemoteIdField), Deed("Stop and download", StopAndDownload), StatusLabel,
    ];

    public void StopAndUpload()
    {
        // A running recording will do as well as a file, because Exchange ends it before the
        // upload.
        if (!Handler.IsStreamActive(Stream) && !File.Exists(RecordedInputStream.PathOf(Stream))) throw new DebugRefusal(NoRecording);
        Exchange("Uploading...", Handler.UploadStream(Stream, (id, code, error) =>
            StatusLabel.Value = id < 1 ? $"Failed. Code: {code} {error}" : $"Uploaded with ID: {id}"));
    }

    /// <summary>
    /// Download is an iterator: none of it runs before Finish yields it, so the id is read only
    /// then.
    /// </summary>
    public void StopAndDownload() => Exchange("Downloading...", Download());

    public void UpdateText()
    {
        string path = RecordedInputStream.PathOf(Stream);
        // Asked before the file, which may still hold an earlier recording.
        if (Handler.Mode == InputHandler.RecorderMode.Record && Handler.IsStreamActive(Stream))
            LastRecordingLabel.Value = "Currently recording...";
        else if (File.Exists(path))
        {
            // The time of the last frame, cut to whole seconds, serves as the length: 61.8 shows
            // as 61. A file that can't be read or parsed ends in Unreadable.
            LastRecordingLabel.Value = RecordedInputStream.TryRead(Attempt.Disk(() => File.ReadAllText(path)) ?? "") is { } it
                ? $"Level {it.Level},\nfrom {it.Platform},\n{(int)it.Frames[^1].Time} seconds"
                : Unreadable;
        }
    }

    protected override void Start()
    {
        if (Handler.LastUploadedId != -1) StatusLabel.Value = $"Last uploaded ID: {Handler.LastUploadedId}";
        UpdateText();
    }

    private void Exchange(string status, IEnumerator transfer)
    {
        if (Handler.RemoteUrl == "") throw new DebugRefusal($"The setting {InputHandler.Config.UploadUrl} is empty.");
        if (isBusy) return;
        (isBusy, StatusLabel.Value) = (true, status);
        LevelRecording.End();
        StartRoutine(Finish(transfer));
    }

    private IEnumerator Finish(IEnumerator transfer)
    {
        // Leaves a frame between the end of the recording and the transfer, in which the new
        // status can show.
        yield return null;
        yield return transfer;
        isBusy = false;
        UpdateText();
    }

    private IEnumerator Download()
    {
        // A bad id ends only this iterator; Finish goes on and clears isBusy, so the tester can
        // try again.
        if (!int.TryParse(RemoteIdField.Value, out int id))
        {
            StatusLabel.Value = "Failed to parse ID";
            yield break;
        }
        // Success takes both code 200 and no error text.
        yield return Handler.DownloadStream(Stream, id, (code, error) =>
            StatusLabel.Value = code == 200 && string.IsNullOrEmpty(error) ? "Downloaded." : $"Failed. Code: {code} {error}");
    }
}
