/*
 * Fills one row of the inbox: icon, texts, avatar, and the id and type that its button needs for
 * the answer. Configure picks the set of Keys for the type of request and applies it.
 * RequestListPopulator calls it when the row is made, and again on profile updates as long as the
 * friend is unknown, so it must be able to run repeatedly on the same row.
 */
using Noxa.Design;

namespace Noxa;

/// <summary>One request in the inbox.</summary>
public sealed class NotificationItemConfigurator : Component
{
    private const int LongestName = 12;

    private static readonly Keys Ask = new(
        3, "popup.notification.request.life.header", "popup.notification.request.life.description", "popup.notification.button.send");

    private static readonly Keys Gift = new(
        2, "popup.notification.gift.life.header", "popup.notification.gift.life.description", "popup.notification.button.send");

    private static readonly Keys GiftBack = new(
        1, "popup.notification.gift.lifeback.header", "popup.notification.gift.lifeback.description", "popup.notification.button.accept");

    public AvatarUI? Avatar;
    public LocalizedText? Title;

    /// <summary>"{0}" is the friend.</summary>
    public LocalizedText? Description;

    public FrameSwitcher? FrameIcon;
    public RequestButtonController? AcceptButton;

    /// <param name="requestId">The inbox's number for it.</param>
    /// <param name="type">What it is about.</param>
    /// <param name="friendId">Invalid for somebody whom the game's server has not introduced yet.</param>
    public void Configure(long requestId, Requests.Type type, PlayerId friendId)
    {
        // Whatever is neither a plea for a life nor a first gift is shown as a life sent back.
        var keys = type == Requests.Type.AskForLife ? Ask : type == Requests.Type.ReceiveLife ? Gift : GiftBack;
        // An invalid id, missing profiles and an empty name all end in the text for somebody.
        string? name = friendId.IsValid ? PlayerProfiles.instance?.GetFirstNameForId(friendId) : null;
        Title.Say(keys.Header);
        Description.Say(keys.Description,
            string.IsNullOrEmpty(name) ? Texts.instance!.Get("popup.notification.somebody") : StringUtil.Shorten3Dots(name, LongestName)!);
        FrameIcon?.Current = keys.Frame;
        FrameIcon?.UpdateVisibility();
        Avatar?.SetId(friendId);
        Avatar?.SetAddSign(false);
        if (AcceptButton is null) return;
        // The id and the type below belong together: AcceptRequest finds the request by the one
        // and chooses the answer by the other.
        AcceptButton.GetComponentInChildren<LocalizedText>().Say(keys.Button);
        (AcceptButton.RequestId, AcceptButton.Type) = (requestId, type);
    }

    private readonly record struct Keys(int Frame, string Header, string Description, string Button);
}
