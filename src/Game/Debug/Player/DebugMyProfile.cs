/*
 * Offers keys for the avatars' cache and the player's profile; each looks up its instance when
 * pressed, so the section can be furnished before they exist.
 */
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugMyProfile : Component, IDebugSection
{
    public Node[] Furnish() =>
    [
        Deeds(
            Deed("Clear the avatars' cache", () => Need(PlayerAvatarsCache.instance).DebugClear()),
            Deed("Expire it in a minute", () => Need(PlayerAvatarsCache.instance).ExpireIn1Minute()),
            Deed("Reset the profile", () => Need(MyProfile.Instance).DebugResetProfile())),
    ];
}
