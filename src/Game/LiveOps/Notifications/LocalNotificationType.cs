namespace Noxa;

/// <summary>What calls the player back. The number names the message on the device.</summary>
public enum LocalNotificationType
{
    Invalid = 0,
    FullLives = 1,
    EpisodeUnlock = 2,
    GiftAfter24H = 3,
    GiftAfter3Days = 4,
    GiftAfter5Days = 5,
    GiftAfter7Days = 6,
    GoldMineFull = 7,
    ComeBack = 8,
    Debug = 10,
}
