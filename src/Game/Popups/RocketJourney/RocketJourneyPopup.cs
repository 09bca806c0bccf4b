/*
 * Lays out the rocket popup and connects its parts. Build makes the window's pieces first, gives
 * them to a RocketFlight that moves them and to a RocketJourneyConfigurator that runs the journey,
 * then puts the same pieces into the popup. Clouds makes one bank for each side, placed behind the
 * popup, which the configurator later slides over the map.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>A rocket that takes the player far up the map.</summary>
public static class RocketJourneyPopup
{
    public const string Name = "PopupRocketJourney";

    private static readonly Color Dusk = Color.Parse("#CDBDF7");

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var avatar = Picture(Pictures.Elements.HamsterLarge, 68).Named("Passenger").At(Corner.Middle, 0, -29);
        var rocket = Figure(Pictures.Events.Rocket, 320).At(Corner.Middle);
        // The sky is pivoted at its top, so it grows downwards when the flight zooms it. The 14
        // streaks stand 41 apart, from 22 to 555 in a window 576 wide, and are 70, 100 or 130 long
        // in turn. They begin clear, and the flight sets their height and colour.
        var flight = new RocketFlight
        {
            Rocket = rocket,
            Cabin = Layers(rocket, avatar).Size(320, 320).At(288, 356),
            Sky = Picture(Pictures.Events.SceneSpace).Size(576, 520).At(Corner.Middle).Pivot(Corner.Top).RectTransform,
            Streaks = [.. Enumerable.Range(0, 14).Select(i => Area(Color.Clear).Size(5, 70 + i % 3 * 30).At(22 + i * 41, -80))],
        };
        var counter = Write("", Lettering.OnViolet with { Color = Palette.Gold, Size = 96 }).Named("Level").At(288, 96);
        var arrow = Picture(Pictures.Interface.Pointer, 72).Turn(90).At(Corner.Left, 40).With(new Floating { Height = 4, Seconds = 0.8f });
        var description = Explain("popup.rocket_journey.description", "").Height(96);
        // Shares its place with the start button and sleeps until the configurator's Finish swaps
        // the two.
        var onward = MainButton("button.continue").Named("Continue").Size(400, 120).At(Corner.Middle).With(new CloseButtonConfigurator())
            .Asleep();
        var journey = new RocketJourneyConfigurator
        {
            PlayerAvatar = avatar,
            ContinueButton = onward.SceneObject,
            Arrow = arrow.SceneObject,
            Counter = counter,
            Description = description.GetComponent<LocalizedText>()!,
            Flight = flight,
            LeftClouds = Clouds(-1),
            RightClouds = Clouds(1),
            EpisodeUnlocked = new EpisodePopup { Popup = EpisodePopups.Unlocked },
            LevelStart = ActionTemplates.PlayLevel,
        };
        // Set only now, because the button calls a method of the journey, which has to exist
        // first.
        journey.StartButton = MainButton("popup.rocket_journey.start").Named("Start").Size(400, 120).At(Corner.Middle)
            .Does(journey.StartRocketJourney);
        return Popup("popup.rocket_journey.header",
                RoundWindow([flight.Sky, .. flight.Streaks, flight.Cabin, Say("popup.rocket_journey.level", Lettering.Plain).At(288, 32),
                counter])
                    .Named("Scene").FillWidth().Height(520).With(flight),
                description,
                Make<RectTransform>("Buttons").FillWidth().Height(120).Containing(journey.StartButton, onward, arrow))
            .Closable().Behind(journey.LeftClouds, journey.RightClouds).FilledBy(journey);
    }

    /// <param name="side">−1 for the left one. It waits outside the window.</param>
    private static RectTransform Clouds(int side)
    {
        const float EdgeWidth = 640, EdgeHeight = 1040, Overlap = 130, ColumnWidth = 440;
        // Half of it reaches from the middle beyond the window's edge, however wide that is.
        float width = Math.Max(3600, Screen.Visible.Width + 2 * Overlap);
        // At 3600 wide the middle lies 3470 out and the inner edge 1670. Closing shifts the bank
        // by 1800, which takes that edge 130 past the middle, so the two banks overlap by 260. On
        // a view 4000 wide the bank is 4260 wide and its inner edge waits at 2000, just at the
        // view's border.
        var clouds = Make<RectTransform>("Clouds").Size(width, 2 * EdgeHeight).At(Corner.Middle, side * (width - Overlap));
        // The edge that faces the middle of the screen: the right one of the left bank, the left
        // one of the right bank.
        var inner = side < 0 ? Corner.Right : Corner.Left;
        // Fills the bank from 636 behind the inner edge outwards. The 8 extra units let it reach 4
        // under the first column of pictures, so no gap shows between them.
        clouds.Containing(Area(Dusk).Size(width - EdgeWidth + 8, 3 * EdgeHeight).At(Corner.Middle, side * EdgeWidth / 2));
        // Each covers the plain end of the one before.
        for (int column = 0; column * ColumnWidth < width / 2; column++)
            for (int row = -1; row <= 1; row++)
            {
                // Shifted, so that no two neighbours look alike.
                float x = EdgeWidth / 2 + column * ColumnWidth, y = (row + column % 3 / 3f) * (EdgeHeight - 2);
                // Measured from the inner edge outwards. Columns are 440 apart and 640 wide, so
                // neighbours overlap by 200; rows are 2 closer than they are high, which hides the
                // seam.
                var edge = Picture(Pictures.Events.CloudWall).Color(Dusk).Size(EdgeWidth, EdgeHeight).At(inner, side * x, y);
                // Mirrors the picture for the right bank, so that the same side of it faces the
                // middle in both.
                edge.Transform.LocalScale = new Vector3(-side, 1, 1);
                clouds.Containing(edge);
            }
        return clouds;
    }
}
