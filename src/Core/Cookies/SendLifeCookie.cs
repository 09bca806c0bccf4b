namespace Noxa;

/// <summary>Remembers for a day that a friend has been sent a life.</summary>
public sealed class SendLifeCookie(string friendID) : Cookie(CreateKey(friendID), true, DEFAULT_EXPIRE_TIME)
{
    public const int DEFAULT_EXPIRE_TIME = 24 * 60 * 60;

    public static new string CreateKey(string friendID) => SEND_LIFE + friendID;
}
