/*
 * Tells analytics the player's levels group and lets listeners follow the active variant. The
 * constructor and PlayerUpdated go through Refresh, which turns both flags on, sends the group and
 * raises OnStateChange. SwapActive flips the variant for listeners only and sends nothing.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Tells analytics which variant of the first levels a player gets. Everybody gets the new ones.</summary>
public sealed class LevelsAbTest : ILevelsAbTest
{
    public delegate void LevelAbTestChanged();

    public static LevelsAbTest? instance;

    private readonly IPlayer Player;
    private readonly ITrackingEvents Tracking;
    private PlayerId CurrentPlayerId;
    private bool UserMatches;
    private bool Active;

    public LevelsAbTest(IPlayer player, ITrackingEvents tracking)
    {
        (Player, Tracking) = (player, tracking);
        Refresh();
    }

    public event LevelAbTestChanged? OnStateChange;

    public void PlayerUpdated()
    {
        if (Player.Id.IsValid && Player.Id != CurrentPlayerId) Refresh();
    }

    public bool IsActive() => Active;

    public void SwapActive()
    {
        Active = !Active;
        OnStateChange?.Invoke();
    }

    private string GetGroup() => !UserMatches ? "no_match" : Active ? "new" : "old";

    private void Refresh()
    {
        // Remembering the id keeps PlayerUpdated from reporting the same player twice in a row.
        CurrentPlayerId = Player.Id;
        UserMatches = Active = true;
        Tracking.AbTestLevels60(GetGroup());
        OnStateChange?.Invoke();
    }
}
