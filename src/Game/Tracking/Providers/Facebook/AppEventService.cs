namespace Noxa.Tracking;

/// <summary>Where the social network counts what happens in a game.</summary>
public sealed class AppEventService(ReportOutbox outbox)
{
    public const string Name = "facebook";

    /// <summary>A page may only speak of a player who has logged in.</summary>
    public bool CanLog => !Platform.IsWeb || Facebook.instance is { IsLoggedIn: true };

    public void LogAppEvent(string name, float? valueToSum, ReportField[] parameters) =>
        outbox.Add(Name, "event", name, [.. parameters, valueToSum is null ? ReportFields.None : ("_valueToSum", valueToSum)]);
}
