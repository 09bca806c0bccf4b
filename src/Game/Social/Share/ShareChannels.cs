namespace Noxa;

/// <summary>A way by which a link can be sent.</summary>
public interface IShare
{
    bool ShareMessage(string text, string link);
}

/// <summary>One that needs an application on the device.</summary>
public interface IApplicationShare
{
    bool HaveApp();
}

/// <param name="bridge">Reaches the system.</param>
/// <param name="target">The application.</param>
/// <param name="key">Keeps the system's first answer as to whether it is installed.</param>
public abstract class ApplicationShare(IShareBridge bridge, ShareTarget target, string key) : IShare, IApplicationShare
{
    public bool ShareMessage(string text, string link) => bridge.Share(target, text, link);

    public bool HaveApp()
    {
        if (!Machine.Preferences.HasKey(key)) Machine.Preferences.SetInt(key, bridge.IsInstalled(target) ? 1 : 0);
        return Machine.Preferences.GetInt(key) > 0;
    }
}

public sealed class MessengerShare(IShareBridge bridge) : ApplicationShare(bridge, ShareTarget.Messenger, "Noxa.NATIVE_SHARE_MESSENGER");

public sealed class WhatsAppShare(IShareBridge bridge) : ApplicationShare(bridge, ShareTarget.WhatsApp, "Noxa.NATIVE_SHARE_WHATSAPP");

public sealed class SmsShare(IShareBridge bridge) : IShare
{
    public bool ShareMessage(string text, string link) => bridge.Share(ShareTarget.Sms, text, link);
}
