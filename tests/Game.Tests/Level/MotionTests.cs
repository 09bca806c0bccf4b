/*
 * Plays whole levels under a MotionWatch, which collects each flaw as text while the frames go by.
 */
namespace Noxa.Tests;

public class MotionTests
{
    [Theory]
    [InlineData(8, "diamonds")]
    [InlineData(8, "diamonds on a slow display", 2, 30)]
    [InlineData(11, "snails")]
    [InlineData(24, "carts")]
    [InlineData(39, "popcorn beans")]
    [InlineData(53, "parrots")]
    [InlineData(64, "baubles")]
    [InlineData(72, "reindeer")]
    [InlineData(74, "seals")]
    [InlineData(79, "trains")]
    [InlineData(88, "honey pots")]
    [InlineData(89, "mice")]
    [InlineData(95, "birds")]
    [InlineData(96, "hedgehogs", 2)]
    [InlineData(153, "ducks")]
    [InlineData(187, "rovers")]
    public void NothingLeapsSnapsRoundOrStopsInMidAir(int level, string among, int seed = 1, int rate = 60)
    {
        MotionWatch? motion = null;
        WholeLevel.Play(level, seed, stage =>
        {
            // The watch scales its limits by frame time: at 30 frames a second a step may be 1.1
            // units long instead of 0.55.
            stage.Host.FrameTime = 1.0 / rate;
            motion = new MotionWatch(stage);
        });
        // Shows five findings at most, since one flaw can repeat over many frames.
        Assert.True(motion!.Found.Count == 0, $"{among}: {string.Join('\n', motion.Found.Take(5))}");
    }
}
