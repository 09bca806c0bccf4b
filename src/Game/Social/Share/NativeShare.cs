/*
 * Sends a link through the channel named by the type argument, or through the system's own
 * chooser, and ends at the bridge either way. The methods that take a key look up the place's
 * link, append the parameter and go on to their URL counterparts.
 */
namespace Noxa;

public sealed class NativeShare(IShareLinkPlaces places, IShareBridge bridge) : INativeShare
{
    public static INativeShare? instance;

    private readonly IShare[] SharePlaces = [new MessengerShare(bridge), new WhatsAppShare(bridge), new SmsShare(bridge)];

    public string GetPlace(string key) => places.Get(key);

    /// <summary>
    /// False for SMS, which has no application to check, even though ShareURL would still try it.
    /// </summary>
    public bool IsSharePossible<T>() where T : IShare => Find<T>() is IApplicationShare application && application.HaveApp();

    public bool Share<T>(string text, string linkKey, string param) where T : IShare
    {
        try
        {
            return ShareURL<T>(text, GetPlace(linkKey) + param);
        }
        catch (KeyNotFoundException)
        {
            return false;
        }
    }

    public bool ShareURL<T>(string text, string url) where T : IShare =>
        Find<T>() is { } channel && (channel is not IApplicationShare application || application.HaveApp())
            && channel.ShareMessage(text, url);

    /// <summary>
    /// Unlike Share, this lets the KeyNotFoundException of a place without a link reach the caller.
    /// </summary>
    public void ShareDialog(string text, string linkKey, string param) => ShareDialogURL(text, GetPlace(linkKey) + param);

    public void ShareDialogURL(string text, string url) => bridge.Share(ShareTarget.Dialog, text, url);

    /// <summary>
    /// The first match in array order wins.
    /// </summary>
    private IShare? Find<T>() => Array.Find(SharePlaces, channel => channel is T);
}
