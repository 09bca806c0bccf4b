/*
 * Does all its work in Start, so it counts as done from the beginning.
 */
namespace Noxa.StateFlow;

/// <summary>Notes that a friend has got the day's life.</summary>
public sealed class FacebookLifeSended : Action
{
    private const int SecondsOfADay = 86400;

    public PlayerId PlayerId;

    public override bool IsDone => true;

    public override string Description => $"(life sended to:{PlayerId})";

    public override void Start()
    {
        // The friend's id is part of the key, so each friend has a day of their own.
        CookieManager.instance?.Set(Cookie.SEND_LIFE + PlayerId, true, SecondsOfADay);
        PlayerProfiles.instance?.OnSendLifeToId(PlayerId);
    }
}
