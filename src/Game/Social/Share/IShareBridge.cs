namespace Noxa;

public enum ShareTarget
{
    /// <summary>The player chooses.</summary>
    Dialog,
    Messenger,
    WhatsApp,
    Sms,
}

/// <summary>What the system offers for passing something on.</summary>
public interface IShareBridge
{
    bool IsInstalled(ShareTarget target);

    /// <returns>False when the system did not take it.</returns>
    bool Share(ShareTarget target, string text, string link);
}
