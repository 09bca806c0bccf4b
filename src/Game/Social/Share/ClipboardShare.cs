using Noxa.StateFlow;

namespace Noxa;

/// <summary>A desktop hands nothing to other programs: the player gets it on the clipboard, and pastes it where they like.</summary>
/// <param name="notice">Tells them so.</param>
public sealed class ClipboardShare(FlowAction notice) : IShareBridge
{
    public bool IsInstalled(ShareTarget target) => false;

    public bool Share(ShareTarget target, string text, string link)
    {
        if (target != ShareTarget.Dialog) return false;
        Clipboard.Text = $"{text} {link}".Trim();
        Flow.instance?.StartAction(DataAsset.Copy(notice));
        return true;
    }
}
