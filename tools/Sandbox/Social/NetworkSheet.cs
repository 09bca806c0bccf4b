using System.Collections;
using Noxa.Engine;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Sandbox;

/// <summary>The one dialog of the pretended network. Like a real one it lies over the game, whose flow knows nothing of it.</summary>
internal static class NetworkSheet
{
    private const int MostRows = 4, RowHeight = 112;

    private static readonly Color Paper = Color.Parse("#EEF1F8"), Slate = Color.Parse("#39425E");

    public static void Ask(string question, Node content, Action confirm, Action<SocialAnswer> cancel)
    {
        var sheet = Canvas("NetworkSheet");
        var veil = Area(Palette.Veil).Fill(-Screen.Height);
        veil.RaycastTarget = true;
        var panel = Column(24,
                Write("Development network", Lettering.Label with { Size = 44, Color = Slate }),
                Write(question, Lettering.Label with { Size = 30, Color = Slate }).Named("Question").Wrap().FillWidth(),
                content,
                Row(16,
                    PlainButton("Cancel").Key(KeyCode.Escape).Does(() => Answer(() => cancel(SocialAnswer.Cancel))),
                    BlueButton(Write("Confirm", Lettering.OnBlue)).Named("Confirm").Key(KeyCode.Return).Does(() => Answer(confirm))))
            .Padding(40).Width(640).At(Corner.Middle)
            .With(new Image { Sprite = Art.Find(Assets.Pictures.Interface.Rounded), Color = Paper });
        sheet.SortingLayer = Noxa.Layers.Tips;
        sheet.Containing(veil, panel).SceneObject.Enter().KeepAcrossScenes();
        RoutineHost.instance!.HostRoutine(KeepKeysFromTheScreen(sheet));

        void Answer(Action answer)
        {
            sheet.SceneObject.Active = false;
            sheet.SceneObject.Destroy();
            answer();
        }
    }

    /// <summary>The friends to whom something would go.</summary>
    public static Node Recipients(IReadOnlyList<string> ids)
    {
        var list = Scrolling(8).Height(Math.Min(ids.Count, MostRows) * RowHeight + 24);
        var rows = new FriendsListPopulator { EntryTemplate = FriendRows.Plain };
        list.SceneObject.GetComponentInChildren<ScrollArea>(includeInactive: true)!.Content!.With(rows);
        rows.Configure(ids.Select(id => PlayerProfiles.instance!.GetIdForFacebookId(new FacebookId(id))));
        return list;
    }

    /// <summary>The screen below takes Enter and Escape for its own whenever the flow is idle.</summary>
    private static IEnumerator KeepKeysFromTheScreen(Canvas sheet)
    {
        Component[] listeners = [.. World.Current.Scenes.Active.Roots
            .SelectMany(root => root.SceneObject.GetComponentsInChildren<Component>())
            .Where(part => part is (MapKeyboard or PhysicalQuitButtonController) and { Enabled: true })];
        foreach (var listener in listeners) listener.Enabled = false;
        while (sheet.IsAlive()) yield return null;
        yield return null;
        foreach (var listener in listeners.Where(listener => listener.IsAlive())) listener.Enabled = true;
    }
}
