/*
 * Builds the friends' panel that stands beside a level's popup, and the template for its rows.
 * Below puts a ToplistConfigurator on an outer object and the visible panel, asleep, inside it;
 * the configurator wakes that panel when the scores are ready. The panel holds two alternatives,
 * the scores from Scores and the login offer from Offer. Rows come from Place, which BuildPlace
 * lays out without contents, as ToplistEntryConfigurator.Configure fills them in.
 */
using System.Numerics;
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The friends' scores, below the popups of a level.</summary>
public static class ToplistPanel
{
    private const float PlaceWidth = 128, PlaceHeight = 180;

    private static readonly Template Place = new("Place", () => BuildPlace().SceneObject);

    /// <param name="popup">Moves up when it needs the room.</param>
    /// <param name="others">Move with it.</param>
    public static ToplistConfigurator Below(PopupPanel popup, params RectTransform[] others)
    {
        var toplist = Make<ToplistConfigurator>("Toplist").Size(688, 240).At(Corner.Bottom, 0, -136);
        // Made ahead of the layout because the offer's button calls its OnClose; it joins the
        // scene only with the toplist below.
        var leave = new CloseButtonConfigurator();
        var (scores, offer) = (Scores(out toplist.ScrollView), Offer(leave));
        // Only this inner panel sleeps. It becomes ToplistObject, so its active state is what Show
        // and Disable switch.
        var panel = Area(Art.Find(Pictures.Interface.Rounded), Palette.Violet).Named("Friends").With(SoftShadow())
            .Containing(Area(Art.Find(Pictures.Interface.Rounded), Palette.Panel).Fill(8), scores.NeedsLogin(), offer)
            .With(new FacebookConnectConfigurator { FBConnect = offer.SceneObject }).Asleep();
        (toplist.ToplistObject, toplist.EntryTemplate) = (panel.SceneObject, Place);
        // RoomForToplist gets the popup as its panel and moves it by the full overlap, while the
        // others follow only up to its limit of 56.
        popup.Beside(toplist.Containing(panel).With(leave).With(new RoomForToplist { Panel = popup.RectTransform, Others = others }));
        return toplist;
    }

    /// <summary>
    /// The list handed out is the ScrollView that Show later fills; its rows go into the Content
    /// row, which grows with them and is anchored at the left so that the first place comes first.
    /// </summary>
    private static RectTransform Scores(out ScrollView list)
    {
        var places = Row().Named("Content").Hug().At(Corner.Left).Pivot(Corner.Left);
        places.RectTransform.AnchoredPosition = Vector2.Zero;
        var window = Make<ScrollArea>("Scroll").With(new Mask()).FillWidth().Height(PlaceHeight).Containing(places);
        (window.Content, window.Vertical, window.Horizontal) = (places.RectTransform, false, true);
        window.With(list = new ScrollView { ScrollRect = window });
        // The invitation has the size of a place but stands beside the scroll window and not in
        // it, so it stays in view while the places move. Of the 640 units in the row it takes 128,
        // which leaves at most 512 for the window: four places.
        var invite = Touchable(Area(Color.Clear).Size(PlaceWidth, PlaceHeight).Containing(
            Picture(Pictures.Interface.AvatarLilac, 92).At(Corner.Top, 0, 68).Containing(
                Picture(Pictures.Interface.Team, 66).At(Corner.Middle),
                Badge(Write("+", Lettering.Plain with { Size = 34 }), Pictures.Interface.BadgeGreen).At(Corner.BottomRight, -8, -14)),
            Say("toplist.invite", Lettering.Caption with { Size = 26 }).Size(PlaceWidth - 8, 32).At(Corner.Top, 0, 134))).Invites();
        return Layers(
            Say("toplist.header", Lettering.Caption with { Size = 26 }).At(Corner.Top, 0, 30),
            Row(window, invite).Size(640, PlaceHeight).At(Corner.Bottom, 0, -104)).Named("Scores");
    }

    /// <summary>The popup is left in its own way first, and what it leads to follows the login.</summary>
    private static Stack Offer(CloseButtonConfigurator leave) => Column(12,
            Say("toplist.connect", Lettering.Label with { Size = 30 }).Size(600, 56),
            PictureButton(Pictures.Interface.Team, "connect.button").Width(360).Does(leave.OnClose).Connects("toplist"))
        .Named("Offer").Align(Align.Center).Fill(16);

    /// <summary>
    /// Wires the parts to the fields that Configure writes to. A field left out here would be null
    /// when the first row is filled.
    /// </summary>
    private static ToplistEntryConfigurator BuildPlace()
    {
        var place = Make<ToplistEntryConfigurator>("Place").Size(PlaceWidth, PlaceHeight);
        var highlight = Area(Art.Find(Pictures.Interface.Rounded), Color.Parse("#FFDFAE")).Named("Own").Fill(new Padding(2, 14, 2, 0));
        var tick = Picture(Pictures.Interface.Check, 36).Named("Tick");
        (place.PlayerAvatar, place.Highlight, place.Tick, place.Crowns) = (Avatar(), highlight.SceneObject, tick.SceneObject, Crowns());
        place.PlayerName = Write("", Lettering.Label with { Size = 26 }).Named("Name");
        place.PlayerScore = Write("", Lettering.Caption with { Size = 24 }).Named("Score");
        place.Ordinal = Write("", Lettering.Plain with { Size = 26 }).Named("Ordinal").Size(36, 36);
        place.Crown = Picture(Pictures.Interface.Crown, 44).Named("Crown");
        // The highlight comes first so that it lies beneath the picture and the texts.
        return place.Containing(
            highlight, place.PlayerAvatar.At(Corner.Top, 0, 68), place.Crown.At(Corner.Top, 24, 22).Turn(-24),
            Badge(place.Ordinal, Pictures.Interface.BadgeViolet).At(Corner.Top, -38, 96), tick.At(Corner.Top, 38, 98),
            place.PlayerName.Size(PlaceWidth - 8, 32).At(Corner.Top, 0, 134),
            place.PlayerScore.Size(PlaceWidth - 8, 30).At(Corner.Top, 0, 162));
    }
}
