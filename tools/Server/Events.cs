namespace Noxa.Server;

/// <summary>The ids of the events that the server has rules for.</summary>
internal static class Events
{
    public const int FriendsBeaten = 110, FriendsPassed = 111;
    public const int HatsReward = 155, FirstGold = 180;
    public const int RocketJourney = 190;
}
