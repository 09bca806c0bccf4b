/*
 * Gives the numbers that a GameEvent carries as its id, shared by the features that report or
 * queue events. They go to the game as they stand, so a changed number changes what the game
 * receives, and the three ids of a kind of round are handed to Rounds together.
 */
namespace Noxa.Server;

/// <summary>The ids of the events that the server has rules for.</summary>
internal static class Events
{
    public const int LevelUnlocked = 100, NoLives = 101, NightmaresUnlocked = 105, EpisodeCompleted = 107, ItemUnlocked = 140;
    public const int FriendsBeaten = 110, FriendsPassed = 111, SendLives = 161;
    public const int CodeRedeemed = 143, CodeUsed = 144, CodeExpired = 145;
    public const int CoinsRun = 151, CoinsEnd = 152, CoinsReward = 153, ExtraCoins = 154;
    public const int HatsReward = 155, FirstGold = 180, TutorialGold = 181;
    public const int BoosterMachine = 157;
    public const int TimedPackage = 183, StarterPackage = 201, Sale = 343;
    public const int RocketJourney = 190;
    public const int ItemsRun = 210, ItemsEnd = 211, ItemsReward = 212;
    public const int AdPlaces = 311;
    public const int Invitation = 312, InvitationReward = 313;
    public const int Team = 320;
}
