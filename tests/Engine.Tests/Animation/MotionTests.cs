/*
 * Tests the text format for motions and the poses that come out of it. Faulty sheets are read
 * directly with MotionSheet.Read; for the others TestPuppets.Make builds a puppet, and the helper
 * Pose sets a figure to one moment of a motion. The checks then read the placement matrix of
 * single pieces, which they address by index. No world and no frames are involved.
 */
using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public class MotionTests
{
    [Theory]
    [InlineData("  head turn 0: 1", 1, "belongs to no motion")]
    [InlineData("jump", 1, "length in seconds")]
    [InlineData("jump 0", 1, "longer than 0")]
    [InlineData("jump 1 lop", 1, "use loop")]
    [InlineData("jump 1\n  head trun 0: 1", 2, "use move, turn")]
    [InlineData("jump 1\n  head turn 0.5: 4 sideways", 2, "use smooth, linear")]
    [InlineData("jump 1\n  head turn 0.5: 0.7: 1", 2, "has no value")]
    [InlineData("jump 1\n  head turn 0.5: 1 0.2: 3", 2, "must come after")]
    [InlineData("jump 1\n  head turn 1.5: 1", 2, "lies outside")]
    [InlineData("jump 1\n  head move 0.5: 1", 2, "two numbers")]
    [InlineData("jump 1\n\n  # note\n  at 0.5", 4, "a cue is a time and a name")]
    public void AFaultNamesItsLineAndTheRemedy(string text, int line, string remedy)
    {
        var fault = Assert.Throws<MotionException>(() => MotionSheet.Read("cat.motion", text));
        Assert.StartsWith($"cat.motion: line {line}: ", fault.Message);
        Assert.Contains(remedy, fault.Message);
    }

    [Fact]
    public void ALineForAMissingPartIsAFaultOfTheDrawingsOwnSheetOnly()
    {
        var sheet = MotionSheet.Read("cat.motion", "jump 1\n  hed turn 0.5: 4");
        Assert.Contains("\"hed\"; the drawing has head, eyes",
            Assert.Throws<MotionException>(() => sheet.CheckParts([["head", "eyes"]])).Message);
        // When a puppet merely uses the sheet, the line for "hed" is passed over and the rest
        // works. Ten units of the drawing are 0.2 in the world, and the head shows no trace of the
        // turn.
        var figure = Pose(TestPuppets.Make("jump 1\n  hed turn 0.5: 90\n  head move 0.5: 10 0"), "jump", 0.5f);
        Assert.Equal(new Vector2(0.2f, 0), Middle(figure, 1), Near);
    }

    /// <summary>
    /// The result is the name of a motion that the first sheet keeps from being used in the later
    /// one. Building on "eat" hides the later "gather"; building on "gather" itself, or applying
    /// only with a tail, leaves it in use.
    /// </summary>
    [Theory]
    [InlineData("eat 1\ngather 1 like eat", "gather")]
    [InlineData("gather 1 like gather", null)]
    [InlineData("gather 1 if tail", null)]
    [InlineData("eat 1", null)]
    public void ASharedMotionHidesThatOfALaterSheetUnlessItBuildsOnIt(string first, string? hidden) =>
        Assert.Equal(hidden, MotionSheet.Read("first", first).FindHidden(MotionSheet.Read("later", "gather 1")));

    [Fact]
    public void PartsMoveWithTheirParentsAroundTheirJoints()
    {
        var puppet = TestPuppets.Make("tilt 1\n  head turn 1: 90 linear\n  eyes shut 1: 1");
        var figure = Pose(puppet, "tilt", 1);
        // The head's joint is its lower edge, half a unit below the middle; its middle swings to the left of it.
        Assert.Equal(new Vector2(-0.5f, -0.5f), Middle(figure, 1), Near);
        Assert.True(figure.TryPlace(2, out var eyes, out _));
        // Shut eyes keep a tenth of their height, and after a quarter turn that factor stands in
        // M21.
        Assert.Equal(0.1f, Math.Abs(eyes.M21), 3);
        // This point lies 0.6 above the head's joint and isn't moved by the shutting, so the turn
        // carries it 0.6 to the left of the joint.
        Assert.Equal(new Vector2(-0.6f, -0.5f), Vector2.Transform(new Vector2(0, 0.1f), eyes), Near);
    }

    [Fact]
    public void ASheetSaysMuchInFewWords()
    {
        // This puppet has no tail, so the first wave doesn't apply and the second is taken. The
        // minus before ear-right mirrors the turn, and lag delays it.
        var puppet = TestPuppets.Make("""
            wave 1 if tail
                all turn 0.5: 50
            wave 1 if ear-left unless fixed
                ear-left|-ear-right turn lag 0.2 0.4: 30 linear   1: 0
            talk 0.5 like wave
                mouth show 0: closed 0.2: open 0.4: closed
            talk 2 like talk
                head move 1: 0 10
            """);
        var wave = Pose(puppet, "wave", 0.4f);
        Assert.True(wave.TryPlace(3, out var left, out _));
        Assert.True(wave.TryPlace(4, out var right, out _));
        Assert.Equal(30, Degrees(left), 2);
        // The second ear starts later: it is on its way to −30, which it reaches at 0.52.
        Assert.Equal(-30 * 0.4f / 0.52f, Degrees(right), 2);

        var talk = Pose(puppet, "talk", 0.2f);
        Assert.False(talk.TryPlace(5, out _, out _));
        Assert.True(talk.TryPlace(6, out _, out _));
        Assert.True(talk.TryPlace(3, out left, out _));
        // Lines taken over from wave are fitted to the new length: the 30 degrees it reaches at
        // 0.4 of 1 s come at 0.2 in a talk of 0.5 s.
        Assert.Equal(30, Degrees(left), 2);
        Assert.True(Pose(puppet, "talk", 0.45f).TryPlace(5, out _, out _));
        Assert.Null(puppet.FindMotion("sing"));
        Assert.Equal(["wave", "talk"], puppet.MotionNamesOf(""));
    }

    [Fact]
    public void EveryWayArrives()
    {
        // Each ease must begin at exactly 0 and end at exactly 1, and may not jump by more than
        // 0.13 within a hundredth of the way. Hold is left out of the second check because jumping
        // is its nature.
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0));
            Assert.Equal(1, ease.At(1));
            if (ease == Ease.Hold) continue;
            for (float at = 0.01f; at < 1; at += 0.01f) Assert.InRange(ease.At(at) - ease.At(at - 0.01f), -0.13f, 0.13f);
        }
    }

    /// <summary>
    /// Settle has to follow Add, as the placements are read only from the settled figure.
    /// </summary>
    private static PuppetFigure Pose(PuppetData puppet, string motion, float time)
    {
        var figure = new PuppetFigure(puppet);
        figure.Add(puppet.FindMotion(motion)!, time);
        figure.Settle();
        return figure;
    }

    /// <summary>
    /// A piece that isn't shown gives the zero vector, the same as one standing in the middle; use
    /// TryPlace itself where that matters.
    /// </summary>
    private static Vector2 Middle(PuppetFigure figure, int piece) =>
        figure.TryPlace(piece, out var place, out _) ? place.Translation : default;

    /// <summary>
    /// With row vectors the first row holds the cosine and sine of the turn, so a squeezed height
    /// doesn't disturb the angle.
    /// </summary>
    private static float Degrees(Matrix3x2 place) => float.RadiansToDegrees(MathF.Atan2(place.M12, place.M11));

    private static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.001f;
}
