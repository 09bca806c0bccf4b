/*
 * Tests the Puppet component as a game uses it: playing motions, listening to events, moving
 * single parts, copying and drawing. Make enters a puppet with the motions below and writes its
 * events into heard; the tests let frames pass at 60 a second and read the state or the placement
 * of head and eyes. Drawing matters beyond its result, since a new motion blends from what was
 * last drawn. The last test measures memory and processor time for a full board.
 */
using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public class PuppetTests : WorldTest
{
    /// <summary>
    /// The tests calculate with these lengths and angles, so a change here means new frame counts
    /// and expected values there. Motions named with a slash belong to the overlay before it.
    /// </summary>
    private const string Motions = """
        nod 1
            head turn 0.5: 10 linear 1: 0 linear
            at 0.5 half
        spin 0.5 loop
            centre turn 0.5: 360 linear
        twice 0.2 x2
            head turn 0.1: 10
        open 0.4 blend 0.2
            head turn 0.4: 80 linear
        rush 1
            head turn 1: 8
        look/up 0.4
            eyes move 0.4: 0 10 linear
        """;

    private readonly List<string> heard = [];

    [Fact]
    public void AMotionBeginsPassesItsCuesAndCompletes()
    {
        var puppet = Make();
        var state = puppet.Play("nod");
        Assert.Equal((1, true, false), (state.Duration, state.IsPlaying, state.IsCompleted));
        // Play alone raises no event; "start" comes with the first frame.
        Assert.Empty(heard);
        // 31 frames are just over 0.5 s, enough to pass the cue. Thirty more pass the end at 1 s,
        // where the time stops at exactly 1.
        Frames(31);
        Assert.Equal(["start nod", "half"], heard);
        Frames(30);
        Assert.Equal(["start nod", "half", "end nod"], heard);
        Assert.Equal((1, false, true), (state.Time, puppet.IsPlaying, puppet.IsCompleted));
    }

    [Fact]
    public void ItPlaysAsOftenAsAsked()
    {
        var puppet = Make();
        var spin = puppet.Play("spin");
        Frames(120);
        Assert.True(spin.IsPlaying);
        Assert.Equal(0, puppet.Play("nod", 0).Times);
        // Three rounds of 0.5 s take 90 frames, so it must still run after 85 and be over after
        // 95.
        puppet.Play("spin", 3);
        Frames(85);
        Assert.True(puppet.IsPlaying);
        Frames(10);
        Assert.True(puppet.IsCompleted);
        Assert.Equal(2, puppet.Play("twice").Times);
    }

    [Fact]
    public void AMissingMotionIsOverAtOnceAndChangesNothing()
    {
        var puppet = Make();
        puppet.Play("nod");
        var missing = puppet.Play("dance");
        Assert.Equal((0, false, true), (missing.Duration, missing.IsPlaying, missing.IsCompleted));
        // The state of a missing motion can be used like any other but reaches nothing, so callers
        // needn't check for it. The motion that was running goes on.
        missing.Time = 3;
        missing.Play();
        Assert.True(puppet.IsPlaying);
        Assert.Equal("nod", puppet.LastState.Name);
        Assert.Equal((0, 1), (puppet.DurationOf("dance"), puppet.DurationOf("nod")));
        // Neither rush nor the overlay's look/up is offered by the puppet itself.
        Assert.Equal(["nod", "spin", "twice", "open"], puppet.MotionNames);
    }

    [Fact]
    public void TimeCanBeChosenScaledAndTurnedBack()
    {
        var puppet = Make();
        var state = puppet.Play("nod", 1);
        // Played backwards from time 0, it starts at the end: 15 frames at double speed take 0.5 s
        // off the full second.
        state.TimeScale = -2;
        Frames(15);
        Assert.Equal(0.5f, state.Time, 2);
        // The puppet's scale works on top of that of the state, so 0 halts it without changing the
        // state's own -2.
        puppet.TimeScale = 0;
        Frames(30);
        Assert.Equal(0.5f, state.Time, 2);
        puppet.TimeScale = 1;
        // Sixteen frames go back 0.53 s, a little more than is left. The time must stop at 0,
        // which counts as completed when running backwards.
        Frames(16);
        Assert.Equal((0, true), (state.Time, state.IsCompleted));

        state.TimeScale = 1;
        state.Play();
        state.Stop();
        // A stopped state still takes a new time and shows it at once: halfway to 10 degrees at
        // 0.5 s is 5. Frames don't move it on.
        state.Time = 0.25f;
        Assert.Equal(5, HeadTurn(puppet), 2);
        Frames(10);
        Assert.Equal((0.25f, false), (state.Time, state.IsCompleted));
        state.Play();
        puppet.Advance(state.Duration - state.Time);
        Assert.True(state.IsCompleted);
        state.Time = 0;
        state.Play();
        Assert.True(puppet.IsPlaying);
    }

    [Fact]
    public void AListenerMayStartTheNextMotion()
    {
        var puppet = Make();
        puppet.Completed += state =>
        {
            // Starts a motion from within the event that ends another. The update in progress must
            // not mark the new one as finished too.
            if (state.Name == "nod") puppet.Play("open");
        };
        puppet.Play("nod");
        Frames(62);
        Assert.Equal("open", puppet.LastState.Name);
        Assert.True(puppet.IsPlaying);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatWasSeenGivesWaySoftly()
    {
        var puppet = Make();
        puppet.Play("open").Time = 0.4f;
        Assert.Equal(80, HeadTurn(puppet), 2);
        // Only a pose that was drawn is blended from, so without this call the 80 degrees would
        // leave no trace.
        Draw(puppet);
        var state = puppet.Play("open");
        // The motion is held at its start, where the head stands at 0, but the blend of 0.2 s goes
        // on: half is left after 6 frames and nothing after 13.
        state.Stop();
        Frames(6);
        Assert.Equal(40, HeadTurn(puppet), 1);
        Frames(7);
        Assert.Equal(0, HeadTurn(puppet), 2);

        // Out of the pool it shows no trace of what it did before.
        Draw(puppet);
        puppet.SceneObject.Active = false;
        puppet.SceneObject.Active = true;
        puppet.Play("open").Time = 0.4f;
        // The pose of "open" hasn't been drawn since the return from the pool, so none of its 80
        // degrees may show.
        puppet.Play("nod");
        Assert.Equal(0, HeadTurn(puppet), 2);
    }

    [Fact]
    public void AnOverlayPlaysOnThePuppetAboveIt()
    {
        var puppet = Make();
        var eyes = new SceneObject("eyes").Add<Puppet>();
        // An overlay has no drawing of its own here. It plays the motions under "look/" by their
        // short names on the parts of the puppet above it.
        eyes.Overlay = "look";
        eyes.Transform.SetParent(puppet.Transform, keepWorldPlace: false);
        puppet.Play("nod").Time = 0.5f;
        puppet.Stop();
        Assert.Equal(["up"], eyes.MotionNames);
        eyes.Play("up");
        Frames(30);
        Assert.True(eyes.IsCompleted);
        // Both work at once: the head keeps the turn from the stopped nod while the eyes are
        // lifted by 10 units, which are 0.2 in the world. Without the active overlay the lift is
        // gone.
        Assert.Equal(10, HeadTurn(puppet), 2);
        Assert.Equal(0.2f, EyesLift(puppet), 2);
        eyes.SceneObject.Active = false;
        Assert.Equal(0, EyesLift(puppet), 2);
    }

    [Fact]
    public void PartsObeyTheGameToo()
    {
        var puppet = Make();
        Assert.Null(puppet.FindPart("tail"));
        var head = puppet.FindPart("head")!;
        Assert.Same(head, puppet.FindPart("head"));
        head.Turn = 90;
        var thing = new SceneObject("cherry");
        puppet.FindPart("holder")!.Show(thing);
        Frames();
        Assert.Equal(new Vector3(0, 0.5f, 0), thing.Transform.Position);
        // Set from code, a part moves in world units, unlike the numbers in a motion sheet.
        puppet.FindPart("holder")!.Move = new Vector2(1, 0);
        Frames();
        Assert.Equal(new Vector3(1, 0.5f, 0), thing.Transform.Position);
        puppet.FlipX = true;
        Frames();
        Assert.Equal(-1, thing.Transform.Position.X);

        Assert.Equal(7, Draw(puppet));
        puppet.FindPart("fill")!.Fill = 0;
        Assert.Equal(6, Draw(puppet));
        // Half filled, the piece is drawn again; the one missing from the seven is now the eyes.
        puppet.FindPart("fill")!.Fill = 0.5f;
        puppet.FindPart("eyes")!.IsVisible = false;
        Assert.Equal(6, Draw(puppet));
        Assert.True(head.Show(TestPuppets.Make("", "test/other"), "mouth-open"));
        Assert.False(head.Show(TestPuppets.Make("", "test/other"), "tail"));
        Assert.Equal(5, Draw(puppet));
    }

    [Fact]
    public void ACopyShowsTheSameButBeginsAnew()
    {
        var puppet = Make();
        puppet.Colour = "red";
        puppet.Play("spin");
        Frames(3);
        // The copy shares the data and takes over the colour, but not the motion that is running.
        // Playing on it must leave the first puppet's state alone.
        var copy = Template.Of(puppet.SceneObject).Instantiate().GetComponent<Puppet>()!;
        Assert.Same(puppet.Data, copy.Data);
        Assert.Equal(("red", PuppetState.None), (copy.Colour, copy.LastState));
        copy.Play("nod");
        Frames(2);
        Assert.Equal("spin", puppet.LastState.Name);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatIsLooseSwingsWithTheWay()
    {
        var puppet = Make();
        float least = 0, most = 0;
        // Moves the puppet by one step a frame and notes the furthest turns of the head to either
        // side. No motion is played, so what turns the head is the travelling alone.
        void Run(int frames, float step)
        {
            for (int i = 0; i < frames; i++)
            {
                puppet.Transform.LocalPosition += new Vector3(step, 0, 0);
                Frames();
                (least, most) = (Math.Min(least, HeadTurn(puppet)), Math.Max(most, HeadTurn(puppet)));
            }
        }

        Run(8, 0.25f);
        Assert.InRange(most, 4, 12);
        // One second of standing still: the head swings past its rest to the other side and then
        // settles at exactly 0, not merely close to it.
        Run(60, 0);
        Assert.InRange(least, -8, -0.5f);
        Assert.Equal(0, HeadTurn(puppet));
        // Put elsewhere, it doesn't notice.
        Run(1, 50);
        Run(5, 0);
        Assert.Equal(0, HeadTurn(puppet));
    }

    [Fact]
    public void AFullBoardCostsNextToNothing()
    {
        var puppet = Make();
        for (int i = 0; i < 404; i++)
        {
            var more = new SceneObject("more").With<Puppet>(it => it.Data = puppet.Data).Enter().GetComponent<Puppet>()!;
            // Every third one plays, 135 of the 404, so both moving and resting puppets are
            // measured.
            if (i % 3 == 0) more.Play("spin");
        }
        var list = new DrawList();
        var all = World.Track<Puppet>();
        void Frame()
        {
            World.Step(1 / 60.0);
            list.Clear(new Rect(-1000, -1000, 2000, 2000));
            for (int i = 0; i < all.Count; i++) all[i]!.Draw(list, null);
        }

        // A second of warming up lets lists grow to their size and methods be compiled, so that
        // the measured frames need no memory of their own. The same draw list is used throughout
        // for that reason.
        for (int i = 0; i < 60; i++) Frame();
        var work = Environment.CpuUsage.TotalTime;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 120; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // The processor's own time, whatever else the machine does; generous, because the build is not optimised.
        Assert.InRange((Environment.CpuUsage.TotalTime - work).TotalMilliseconds / 120, 0, 8);
    }

    /// <summary>
    /// The data is set before the object is entered. The listeners can follow later because no
    /// event comes before a motion is played.
    /// </summary>
    private Puppet Make()
    {
        var puppet = new SceneObject("puppet").With<Puppet>(it => it.Data = TestPuppets.Make(Motions)).Enter().GetComponent<Puppet>()!;
        puppet.Started += state => heard.Add($"start {state.Name}");
        puppet.Completed += state => heard.Add($"end {state.Name}");
        puppet.Cued += heard.Add;
        return puppet;
    }

    /// <summary>
    /// Returns the number of pieces drawn, at four corners each. It also makes the current pose the
    /// one last seen, which is why some tests call it and ignore the result.
    /// </summary>
    private static int Draw(Puppet puppet)
    {
        var list = new DrawList();
        list.Clear(new Rect(-1000, -1000, 2000, 2000));
        puppet.Draw(list, null);
        return list.Vertices.Length / 4;
    }

    private static float HeadTurn(Puppet puppet) => Angle(puppet.FindPart("head")!.Place);

    /// <summary>
    /// At rest the origins of eyes and head coincide, so their distance is the lift. It is measured
    /// against the head, so that a turn of the head doesn't count, and it has no sign.
    /// </summary>
    private static float EyesLift(Puppet puppet) =>
        Vector2.Distance(Vector2.Transform(default, puppet.FindPart("eyes")!.Place),
            Vector2.Transform(default, puppet.FindPart("head")!.Place));

    private static float Angle(Matrix3x2 place) => float.RadiansToDegrees(MathF.Atan2(place.M12, place.M11));
}
