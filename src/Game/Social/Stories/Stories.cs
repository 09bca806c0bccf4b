/*
 * Flow actions that pass their fields to GraphCallFactory and post the call it returns.
 * Facebook.instance must be set before Start, because posting uses it directly.
 */
namespace Noxa.StateFlow;

// What is worth telling the player's friends. Each posts its story as it starts.

public sealed class OpenGraphEpisode : OGAction
{
    public OG.TypeLand Type;
    public int EpisodeId;

    public override string Description => $"(Try Sending OG Episode {EpisodeId} {Type})";

    public override void Start()
    {
        Logger.Log($"Sending OpenGraph {Type}");
        // The cast keeps the number, so Entered, 1, becomes LAND_ENTERED.
        OpenGraphHelper.GraphCallFactory((OG.Type)Type, EpisodeId).Post();
    }
}

public sealed class OpenGraphFriends : OGAction
{
    /// <summary>
    /// Needs a starting value: the enum has no 0, and an unset field would be cast to
    /// LAND_COMPLETED.
    /// </summary>
    public OG.TypeFriend Type = OG.TypeFriend.Beaten;
    public PlayerId FriendId;

    public override string Description => $"(Try Send Friend {Type} to {FriendId})";

    public override void Start() => OpenGraphHelper.GraphCallFactory((OG.Type)Type, FriendId.Id).Post();
}

public sealed class OpenGraphLevel : OGAction
{
    public GameplayType Gameplay = GameplayType.Normal;
    public Level Level;

    public override string Description => $"(Try Sending OG Level {Level} {Gameplay}, Completed)";

    /// <summary>
    /// The second argument picks the world: Normal gives 1, Nightmare 2.
    /// </summary>
    public override void Start() => OpenGraphHelper.GraphCallFactory(OG.Type.LEVEL_COMPLETED, Level.LevelId, (long)Gameplay).Post();
}

public sealed class OpenGraphLevelReach : OGAction
{
    /// <summary>
    /// Set for the same reason, as 0 is no member here either.
    /// </summary>
    public OG.TypeReach Type = OG.TypeReach.Nightmare;
    public int LevelNumber;

    public override string Description => $"(Try Send {LevelNumber} Level {Type} reached)";

    public override void Start() => OpenGraphHelper.GraphCallFactory((OG.Type)Type, LevelNumber).Post();
}
