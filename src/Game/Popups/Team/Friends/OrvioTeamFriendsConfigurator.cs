/*
 * Fills the friends tab a single time: the first call of Configure picks the invite offer and
 * lists the members, and later calls return at once.
 */
using Noxa.Design;

namespace Noxa;

/// <summary>Lists the team's other members, and offers to invite more.</summary>
public sealed class OrvioTeamFriendsConfigurator : Component
{
    private const int FriendsLimit = 50;

    /// <summary>Frame 1 promises a reward.</summary>
    public FrameSwitcher InviteSwitcher = null!;

    public SceneObject OrvioChestIcon = null!;
    public Template FriendsTemplate = null!;
    public Transform ContentHolder = null!;
    public SceneObject Empty = null!;

    private bool Configured;

    public void Configure()
    {
        if (Configured) return;
        Configured = true;
        OrvioChestIcon.Active = InviteController.instance?.CanInviteWithReward() == true;
        InviteSwitcher.Show(OrvioChestIcon.Active ? 1 : 2);
        // The limit applies before the filter, so the player and nameless members use up places.
        // With the player among the first 50, at most 49 rows appear.
        foreach (var id in OrvioTeamManager.instance!.GetFriendsSortedByProgress().Take(FriendsLimit))
            if (id != Player.instance!.Id && !string.IsNullOrWhiteSpace(PlayerProfiles.instance!.GetNameForId(id)))
                FriendsTemplate.Instantiate<OrvioTeamFriendEntryConfigurator>(ContentHolder).Configure(id);
        Empty.Active = ContentHolder.ChildCount == 0;
    }
}
