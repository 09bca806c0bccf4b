/*
 * Builds the window that scrolls through the episodes, and the template for its entries. Build
 * joins the scroll area, two arrows and MiniMapPopupConfigurator, which instantiates the template
 * for the episodes around the current one and gives each entry its id. MakeEntry prepares an entry
 * with every part it may need, among them a road on either side, and hands these to a
 * MiniMapEpisode. Window, entries and road share EntryHeight, so that neighbouring entries join.
 */
using System.Numerics;
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>All episodes at a glance, and a short way to each.</summary>
public static class MiniMapPopup
{
    public const string Name = "PopupMiniMap";

    /// <summary>
    /// Sets the window's height, 3 * 232 = 696, and reaches the configurator too, which shows the
    /// arrows only for more than 3 episodes.
    /// </summary>
    private const int EntriesInView = 3;
    /// <summary>
    /// Road computes its offsets from this, so an entry of another height would break the road
    /// between neighbours.
    /// </summary>
    private const float EntryHeight = 232;

    /// <summary>From the middle of an entry to the road beside it.</summary>
    private const float RoadPlace = 240;

    /// <summary>The frame is round outside, too: a narrower one would leave the corners of its land in sight.</summary>
    private const float FrameWidth = 10;

    private static readonly Template Entry = new("MiniMapEpisode", MakeEntry);
    private static readonly Color Sea = Color.Parse("#43B4EA"), Untrodden = Color.Parse("#C9BCFA"),
        Haze = Color.Parse("#EFE8FF").WithAlpha(0.3f);

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var list = Scroll(0);
        var view = list.SceneObject.Add<ScrollView>(it => it.ScrollRect = list);
        var arrows = Layers(Arrow(list, 1).Named("Up").At(Corner.Top, 0, 8), Arrow(list, -1).Named("Down").At(Corner.Bottom, 0, -8));
        return Popup("popup.mini_map.header", Layers(RoundWindow(Area(Sea), list), arrows).FillWidth().Height(EntriesInView * EntryHeight))
            .Closable()
            .FilledBy(new MiniMapPopupConfigurator
            {
                MiniMapView = view, Template = Entry, Arrows = arrows.SceneObject,
                EntriesInView = EntriesInView
            });
    }

    /// <summary>
    /// The direction serves twice: it turns the chevron by 90 or -90 degrees, and it tells
    /// MiniMapScrollArrow which way to go.
    /// </summary>
    private static Button Arrow(ScrollArea list, int direction) =>
        RoundButton(Picture(Pictures.Interface.Chevron, 40).Turn(90 * direction), 80)
            .With(new CanvasGroup()).With(new MiniMapScrollArrow { ScrollView = list, Direction = direction });

    /// <summary>
    /// Parts get local names because each is needed twice: MiniMapEpisode takes references to them,
    /// and the frame lays them out. Both must mean the same object, or the entry would change
    /// something that is not on screen.
    /// </summary>
    private static SceneObject MakeEntry()
    {
        var land = Make<Image>("Land").Fill();
        var number = Write("", Lettering.OnViolet with { Size = 64 });
        var (stars, hats) = (Write("", Lettering.Plain), Write("", Lettering.Plain));
        var hat = Row(4, Picture(Pictures.Interface.Nightcap, 40), hats).Hug();
        var won = Row(20, Row(4, Picture(Pictures.Interface.StarWonSmall, 40), stars).Hug(), hat).Align(Align.Center);
        // As wide as the frame without its border on both sides: 392 - 2 * 10 = 372.
        var band = Area(Palette.Veil).Size(392 - 2 * FrameWidth, 48).At(Corner.Bottom, 0, -24).Containing(won.Fill());
        var closed = Clouded();
        var frame = Area(Art.Find(Pictures.Interface.Rounded), Color.White).Named("BackgroundFrame").Size(392, 176).At(Corner.Middle);
        var corners = Area(Art.Find(Pictures.Interface.Window), Color.White).Named("Corners");
        var (element, friend) = (Picture((Sprite?)null, 56), Picture((Sprite?)null, 48));
        var sign = Picture(Pictures.Interface.Speech, 76).Containing(element.At(Corner.Middle)).At(Corner.TopRight, -30, 30);
        var visitor = Picture(Pictures.Map.MarkerFriend, 80).Containing(friend.At(Corner.Middle, 0, -9)).At(Corner.TopRight, -112, 24);
        var own = Picture(Pictures.Elements.Hamster, 52);
        var here = Picture(Pictures.Map.Marker, 96).Containing(own.At(Corner.Middle, 0, -11));
        var (right, left) = (Road("Right", 1), Road("Left", -1));
        var entry = new MiniMapEpisode
        {
            Land = new EpisodeLandSetter(), EpisodeNumber = number, StarCounter = stars, Won = band.SceneObject, Hat = hat.SceneObject,
            HatCounter = hats, Lock = closed.SceneObject, Current = here.SceneObject, RightPathObj = right.SceneObject,
            LeftPathObj = left.SceneObject,
            EpisodeFrame = frame, FrameCorners = corners, FrameLocked = Untrodden, FrameCurrent = Palette.Gold, FrameUnlocked = Color.White,
            PinCurrent = Art.Find(Pictures.Map.PinNow), PinUnlocked = Art.Find(Pictures.Map.PinDone),
            HintBackground = sign.SceneObject, HintElementIcon = element, AvatarObject = visitor.SceneObject, AvatarPicture = friend,
            OwnPicture = own,
        };
        // The clouds come last in the inset layers, to lie over land, band and corners. Number,
        // signs and marker are placed on the frame itself, outside the inset, so they can reach
        // over its edge.
        frame.Containing(
            Layers(land.With(entry.Land), band, corners.Fill(-1), closed).Fill(FrameWidth),
            number.At(Corner.TopLeft, 48, 56), sign, visitor, here.At(Corner.Middle, 0, -56));
        var place = Area(Color.Clear).Named("Episode").Height(EntryHeight).Containing(right, left, frame);
        // The area is invisible but takes touches, so a tap beside the 392 by 176 frame still
        // counts for this entry.
        place.RaycastTarget = true;
        return Touchable(place).Does(entry.ScrollToLevel).ClosesPopup().With(entry).SceneObject;
    }

    /// <summary>A closed land lies under clouds as on the map; enough of it shows to make curious.</summary>
    private static Image Clouded() => Area(Art.Find(Pictures.Interface.Rounded), Haze).Named("Closed").Containing(
        Cloud(132, 26, 128), Cloud(140, 348, 124), Cloud(120, 112, 148), Cloud(124, 268, 148), Cloud(104, 188, 150),
        Picture(Pictures.Interface.Lock, 84).At(Corner.Middle, 0, 26));

    private static Image Cloud(float width, float x, float y) => Picture(Pictures.Map.CloudBank, width).At(x, y);

    /// <summary>Comes from below the land, goes around one side of it and ends above it.</summary>
    private static RectTransform Road(string name, int side)
    {
        // Signs for the vertical offset and the mirroring. At counts y downwards, so 1 lies below
        // the middle and -1 above it.
        const int Lower = 1, Upper = -1;
        // A little larger than its place: pieces that only touch show a hairline of sea between them. Where an entry ends, the road has to
        // meet that of the next one; it lies so far from the picture's middle.
        const float Growth = 292f / 288, RoadInPicture = 48;
        // Start has the upper bend only, End the lower one only, and Path both. The Unlocked
        // pieces repeat them in white at the same places, and PathCurrent is the lower bend alone,
        // which leads as far as the pin.
        return Layers(
            Piece("Start", Untrodden, Upper), Piece("StartUnlocked", Color.White, Upper),
            Piece("Path", Untrodden, Lower, Upper), Piece("PathUnlocked", Color.White, Lower, Upper), Piece("End", Untrodden, Lower),
            Piece("PathCurrent", Color.White, Lower), Piece("EndUnlocked", Color.White, Lower),
            Picture(Pictures.Map.PinNow, 72).Named("Pin").At(Corner.Middle, side * RoadPlace, 4)).Named(name);

        RectTransform Piece(string piece, Color color, params int[] halves) => Layers([.. halves.Select(half =>
        {
            // Growth is about 1.014, so the road lies 48.67 from the picture's middle and the
            // offset is 116 - 48.67 = 67.33. The two add up to 116, half of EntryHeight, which
            // puts the road's end exactly on the edge of the entry.
            var bend = Picture(Pictures.Interface.RoadBend).Size(288 * Growth, 136 * Growth).Color(color)
                .At(Corner.Middle, side * 144, half * (EntryHeight / 2 - RoadInPicture * Growth));
            // One picture serves all four bends: a side of -1 mirrors it for the left road, a half
            // of -1 for the upper bend.
            bend.Transform.LocalScale = new Vector3(side, half, 1);
            return bend;
        })]).Named(piece);
    }
}
