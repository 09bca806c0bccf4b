/*
 * Types the strings for three kinds of team news, so that callers pass a named value instead of
 * bare text.
 */
namespace Noxa.Backend;

public sealed record OrvioTeamNewsType(string NewsType)
{
    public static readonly OrvioTeamNewsType LEVELS_COMPLETED = new("levelsCompleted");
    public static readonly OrvioTeamNewsType NM_LEVELS_COMPLETED = new("nmLevelsCompleted");
    public static readonly OrvioTeamNewsType TOURNAMENT_PLACE = new("tournamentPlace");
}
