using Noxa.Engine;
using Noxa.Ui;
using static Noxa.Ui.Widgets;

namespace Noxa.Sandbox;

/// <summary>The one dialog of the pretended network.</summary>
internal static class NetworkSheet
{
    private const int MostRows = 4, RowHeight = 112;

    public static void Ask(string question, Node content, Action confirm, Action<SocialAnswer> cancel) => StandInSheet.Show(
        "NetworkSheet", "Development network", question, content, ("Confirm", confirm), ("Cancel", () => cancel(SocialAnswer.Cancel)));

    /// <summary>The friends to whom something would go.</summary>
    public static Node Recipients(IReadOnlyList<string> ids)
    {
        var list = Scrolling(8).Height(Math.Min(ids.Count, MostRows) * RowHeight + 24);
        var rows = new FriendsListPopulator { EntryTemplate = FriendRows.Plain };
        list.SceneObject.GetComponentInChildren<ScrollArea>(includeInactive: true)!.Content!.With(rows);
        rows.Configure(ids.Select(id => PlayerProfiles.instance!.GetIdForFacebookId(new FacebookId(id))));
        return list;
    }
}
