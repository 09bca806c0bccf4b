namespace Noxa;

public enum FacebookRequestType
{
    Send = 0,
    AskFor = 1,
}

public enum FacebookRequestObject
{
    SendLives = 0,
}

/// <summary>What a friend has sent to the player through the network.</summary>
public sealed record FacebookRequest(string Id, FacebookId FriendId, string Message, string? Data);
