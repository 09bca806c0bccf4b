/*
 * Builds the two popups in which friends are ticked, one to ask for lives and one to send them.
 * Both go through Choose, which lays out the search field, the toggle for all, the list and the
 * main button, and ties them together in the list's OnChanged. The callers differ in how they
 * count the ticks, in what the toggle runs and in which configurator fills the list.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The player chooses whom to ask for a life, or whom to send one.</summary>
public static class FriendListPopups
{
    public const string Ask = "PopupAskForLives";
    public const string Send = "PopupSendLives";

    [Scene(Ask)]
    public static PopupPanel BuildAsk()
    {
        var list = new SearchableFriendsList { EntryTemplate = FriendRows.Ticked };
        var ask = new FacebookRequestButton
        {
            RequestAction = ActionTemplates.AskForLife, FriendsList = list, OnNoInternetAction = ActionTemplates.ShowNoInternet,
        };
        return Choose("popup.ask_lives.header", list, () => list.SelectedCount, list.SelectAll,
            MainButton("popup.ask_lives.ask", 48).With(ask).Does(ask.SendRequests))
            .FilledBy(new AskForLivesPopupConfigurator());
    }

    /// <summary>A request takes no more friends than the list shows, so here only the ticks that can be seen count.</summary>
    [Scene(Send)]
    public static PopupPanel BuildSend()
    {
        var list = new SearchableFriendsList { EntryTemplate = FriendRows.Ticked };
        var (all, send) = (new SelectAllController(), new SendLivesButtonController { OnSend = ActionTemplates.SendLife });
        var panel = Choose("popup.send_lives.header", list, () => list.TickedCount, all.SelectAll,
            MainButton("popup.send_lives.send", 48).With(send).Does(send.SendLives));
        // Has to come after Choose, which puts the list on a scene object; SendLives later
        // searches for the entries below that object.
        all.ListContents = send.FriendsList = list.SceneObject;
        return panel.With(all).FilledBy(new SendLivesConfigurator { FriendsList = list });
    }

    private static PopupPanel Choose(string title, SearchableFriendsList list, Func<int> count, Action<bool> selectAll, Button go)
    {
        var search = Field("popup.friends.search", 40).Named("Search").FillWidth();
        var all = Make<Toggle>("All").Size(184, 88);
        var tools = Row(16, search,
            all.Containing(Row(12, Say("popup.friends.all", Lettering.Label with { Size = 32 }), FriendRows.TickBox(all)).Fill()));
        var empty = Nobody(Pictures.Interface.Team, Say("popup.friends.empty", Lettering.Caption with { Size = 32 }));
        var invite = PictureButton(Pictures.Interface.Share, "popup.friends.invite").Width(360).Invites();
        var rows = Scrolling(8).Height(560).Containing(empty.Containing(invite));
        rows.SceneObject.GetComponentInChildren<ScrollArea>(includeInactive: true)!.Content!.With(list);
        (search.OnValueChanged, all.OnValueChanged) = (list.Search, selectAll);
        // The count given by the caller decides whether the button can be pressed, while the
        // toggle goes by SelectedCount in both popups.
        list.OnChanged = () =>
        {
            (empty.SceneObject.Active, tools.SceneObject.Active, go.Interactable) =
                (list.Count == 0, list.Count > 0, count() > 0);
            // Set without notice, so that following the ticks does not run selectAll in turn. An
            // empty list leaves the toggle off, although 0 equals 0.
            all.SetWithoutNotice(list.Count > 0 && list.SelectedCount == list.Count);
        };
        return Popup(title, tools, rows, go.Named("Send").Size(448, 112).ClosesPopup()).Closable();
    }
}
