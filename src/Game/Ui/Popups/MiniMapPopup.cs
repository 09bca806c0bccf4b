/*
 * Builds a popup with a scrolling list of episodes, and the template for one entry of that list.
 * Build makes no entries itself: it hands the list's ScrollView and the template to a
 * MiniMapPopupConfigurator, which FilledBy puts on the panel's parent. MakeEntry lays out one
 * entry and gives the parts that differ between episodes to a MiniMapEpisode.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>All episodes at a glance, and a short way to each.</summary>
public static class MiniMapPopup
{
    public const string Name = "PopupMiniMap";

    /// <summary>
    /// Sets the entry's height and also the list's window, so the two change together.
    /// </summary>
    private const float EntryHeight = 200;

    private static readonly Template Entry = new("MiniMapEpisode", MakeEntry);

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var list = Scroll(16);
        var view = list.SceneObject.Add<ScrollView>(it => it.ScrollRect = list);
        // The window onto the list is 3 * 200 + 32 = 632 high, however many episodes there are.
        return Popup("popup.mini_map.header", Layers(list).FillWidth().Height(3 * EntryHeight + 32)).Closable()
            .FilledBy(new MiniMapPopupConfigurator { MiniMapView = view, Template = Entry });
    }

    private static SceneObject MakeEntry()
    {
        var land = Make<Image>("Land").Fill();
        var number = Write("", Lettering.OnViolet with { Size = 64 });
        var (stars, hats) = (Write("", Lettering.OnGold with { Size = 40 }), Write("", Lettering.OnBlue with { Size = 40 }));
        var hat = Row(6, Picture(Pictures.Interface.Nightcap, 56), hats).Hug();
        var won = Row(24, Row(6, Picture(Pictures.Interface.StarWon, 56), stars).Hug(), hat).Hug();
        var closed = Area(Palette.Veil).Containing(Picture(Pictures.Interface.Lock, 84).At(Corner.Middle));
        var here = Picture(Pictures.Map.Marker, 88)
            .Containing(Picture(Pictures.Elements.Hamster, 56).At(Corner.Middle, 0, -12)).At(Corner.Right, -64, 0);
        // Made before the picture, which takes its Land setter, and before the button, which calls
        // its ScrollToLevel.
        var entry = new MiniMapEpisode
        {
            Land = new EpisodeLandSetter(),
            EpisodeNumber = number,
            StarCounter = stars,
            Won = won.SceneObject,
            Hat = hat.SceneObject,
            HatCounter = hats,
            Lock = closed.SceneObject,
            Current = here.SceneObject,
        };
        var picture = RoundWindow(
            land.With(entry.Land),
            number.At(Corner.Left, 76, 0),
            won.At(Corner.Middle),
            here, closed).Named("Episode").Height(EntryHeight);
        picture.RaycastTarget = true;
        return Touchable(picture).Does(entry.ScrollToLevel).ClosesPopup().With(entry).SceneObject;
    }
}
