using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The entries of lists of friends.</summary>
public static class FriendRows
{
    public static readonly Template Plain = new("Friend", () => Build(null).SceneObject);

    /// <summary>A click anywhere on it ticks it.</summary>
    public static readonly Template Ticked = new("Friend", () => Build(new Toggle()).SceneObject);

    /// <summary>A box that shows whether the toggle is on.</summary>
    public static Image TickBox(Toggle toggle)
    {
        var tick = Picture(Pictures.Interface.Check, 56).Named("Tick").At(Corner.Middle);
        toggle.OnLook = tick.SceneObject;
        return Inset(tick).Size(64, 64);
    }

    private static Image Build(Toggle? toggle)
    {
        var entry = new FriendListEntryConfigurator { Avatar = Avatar(84), Toggle = toggle };
        entry.Background =
            PersonRow(entry.Avatar, PersonName(304, out entry.FriendName).Left(), Space(), toggle is null ? null : TickBox(toggle));
        entry.Background.RaycastTarget = true;
        if (toggle is not null) entry.Background.With(toggle);
        return entry.Background.With(entry);
    }
}
