namespace Noxa.Backend.Events;

/// <summary>When the player may ask the team for an item again.</summary>
/// <param name="Timeleft">Seconds, as the server has said.</param>
/// <param name="Timestamp">The moment when they are over.</param>
/// <param name="WaitTime">The whole wait between two requests, in seconds.</param>
public sealed record OrvioTeamRequestTime(decimal Timeleft, long Timestamp, long WaitTime);
