namespace Noxa;

/// <summary>Remembers when the player may next be asked for each permission, so that a no is not met with the same question.</summary>
public sealed class FacebookPermissions
{
    private const string CacheName = "Noxa.FBPermissions.dat";
    private const string Member = "FBPermissions";
    private const int DefaultWaitTimeInterval = 259200;

    private readonly StateDocument Document;
    private readonly Dictionary<string, DateTime> FBPermissions = [];

    public FacebookPermissions(IStatePersistence persistence)
    {
        Document = new StateDocument(CacheName, persistence);
        foreach (var (permission, ticks) in Document.Load("Failed to load the times of permissions.")[Member].Members)
            FBPermissions[permission] = new DateTime(Math.Clamp(ticks.AsLong, 0, DateTime.MaxValue.Ticks), DateTimeKind.Utc);
    }

    public bool NextAskTimePassed(string permission) => NextAskTimeStamp(permission) < Machine.Clock.UtcNow;

    public DateTime NextAskTimeStamp(string permission) => FBPermissions.GetValueOrDefault(permission);

    /// <param name="permission">What was asked for.</param>
    /// <param name="askIntervalInSeconds">0 for the usual three days.</param>
    public void ResetAskTime(string permission, int askIntervalInSeconds)
    {
        FBPermissions[permission] =
            Machine.Clock.UtcNow.AddSeconds(askIntervalInSeconds == 0 ? DefaultWaitTimeInterval : askIntervalInSeconds);
        var times = JsonNode.NewObject();
        foreach (var (name, time) in FBPermissions) times[name] = time.Ticks;
        Document.Save(JsonNode.NewObject((Member, times)));
    }

    public static class Read
    {
        public const string Email = "email";
        public const string UserFriends = "user_friends";
    }

    public static class Post
    {
        public const string Publish = "publish_actions";
    }
}
