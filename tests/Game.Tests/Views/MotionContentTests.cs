/*
 * Reads the drawings of the pieces and the board and checks that they offer the motions and parts
 * by which views address them. The first test goes through all files of two folders with the name
 * lists above it, the second through the kinds that collect, and the third through overlays that
 * borrow a drawing from their parent.
 */
using Noxa.Switcher;
using Noxa.Switcher.View;
using ICollector = Noxa.Switcher.ICollector;

namespace Noxa.Tests;

public class MotionContentTests : WorldTest
{
    /// <summary>What the views of the board play by these names; they wait for most of it.</summary>
    private static readonly string[] Waited =
    [
        "idle", "fall", "land", "shake", "spawn", "spawn1", "spawnEnd", "moveStart", "moveEnd", "gather", "gather1", "gather4",
        "gatherStart", "gatherMiddle", "gatherComplete", "eat", "open", "close", "destroy", "remove",
        "reset", "unactive", "change",
    ];

    /// <summary>These may go on for ever.</summary>
    private static readonly string[] Others =
    [
        "active", "active1", "active2", "active3", "active4", "suggested", "moveMiddle", "move", "blink", "temp", "life",
    ];

    /// <summary>They are struck in their middle, keep in sight what they get, or are served by their food.</summary>
    private static readonly ElementType[] WithoutMouth =
    [
        ElementType.Rock, ElementType.Wall, ElementType.Ivy, ElementType.Dragon, ElementType.DartBoard, ElementType.PuzzleMonster,
        ElementType.ChristmassTree, ElementType.TeddyBear, ElementType.ShrimpsCoctail, ElementType.LemonMonster, ElementType.CoconutDrink,
    ];

    [Fact]
    public void EveryDrawingKnowsWhatViewsPlayAndKeepsNobodyWaiting()
    {
        // Faults are gathered instead of asserted at once, so that one run names every drawing
        // that needs work.
        var faults = new List<string>();
        foreach (string folder in (string[])["elements", "board"])
            foreach (string file in Directory.GetFiles(Path.Combine(ContentFolder.Root, "pictures", folder)))
            {
                var puppet = Puppets.Get($"{folder}/{Path.GetFileNameWithoutExtension(file)}");
                // Both lists must exist, but only the waited ones are limited: Times of 0 means
                // without end, and anything above 1.6 seconds counts as too long.
                foreach (string name in Waited.Concat(Others))
                    if (puppet.FindMotion(name) is not { } motion) faults.Add($"{puppet.Name} has no {name}");
                    else if (Waited.Contains(name) && (motion.Times == 0 || motion.Duration > 1.6f))
                        faults.Add($"{puppet.Name}: {name} takes too long");
                if (puppet.FindMotion("idle")!.Duration > 0.2f) faults.Add($"{puppet.Name}: the board waits for idle, so it must be short");
            }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void EveryDrawingOfACollectorSaysWhereItsFoodGoes()
    {
        // A kind needs an entry here only if its element is an ICollector. It is reported when
        // both "inlet" and "throat" are missing, as FindPart gives a negative number for an
        // unknown part; one of them is enough. A new collector that takes its food otherwise
        // belongs in WithoutMouth.
        var nowhere = Showroom.Kinds.Except(WithoutMouth)
            .Where(kind => Element.Create(kind, ElementColor.Red, 1, 3, Direction.Right, ElementType.Diamond) is ICollector)
            .Where(kind => Drawing.Get(ElementLook.DrawingOf(new(kind, ElementColor.Red))!).Data is var drawing
                && drawing.FindPart("inlet") < 0 && drawing.FindPart("throat") < 0);
        Assert.Empty(nowhere);
    }

    [Theory]
    [InlineData("board/pillow-red", "base", "idle blowout comboActive")]
    [InlineData("board/pillow-green", "eyes", "idle comboActive")]
    [InlineData("board/pillow-pink", "lids", "open close")]
    [InlineData("board/pillow-purple", "combo", "active")]
    [InlineData("elements/Dog", "fill", "change temp")]
    public void OverlaysHaveTheirOwnMotions(string drawing, string overlay, string motions)
    {
        var body = new SceneObject("body").With<Puppet>(it => it.Drawing = drawing);
        // The overlay names no drawing of its own and has to find it through the body, so it must
        // be inside the body before both enter.
        var part = new SceneObject("part").With<Puppet>(it => it.Overlay = overlay);
        body.Containing(part).Enter();
        // A motion that the overlay lacks would have no duration, so the name of the motion is
        // given as the message.
        foreach (string motion in motions.Split(' ')) Assert.True(part.GetComponent<Puppet>()!.DurationOf(motion) > 0, motion);
    }
}
