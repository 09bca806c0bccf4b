/*
 * Holds one template for each booster that can be shown, which Of finds by its type for the code
 * that draws cursors and strikes.
 */
using Noxa.Assets;
using Noxa.Switcher;

namespace Noxa;

/// <summary>The looks and sounds of all boosters.</summary>
public static class BoosterUIData
{
    /// <summary>
    /// The first number is the share of the motion after which the booster acts, the second its
    /// width in cells: Grabber acts after 45% of its motion and is 1.2 cells wide.
    /// </summary>
    private static readonly BoosterData[] Templates =
    [
        new(BoosterType.Grabber, Pictures.Interface.Hand, 0.45f, Sounds.BoosterChosen, 1.2f) { CursorClip = Sounds.HandAimLoop },
        new(BoosterType.Shuffle, Pictures.Board.Shuffle, 0.6f, Sounds.ShuffleArrows, 2.4f),
        new(BoosterType.GoldMixture, Pictures.Board.Potion, 0.5f, Sounds.GoldMixture, 2.4f),
        new(BoosterType.Wand, Pictures.Board.Wand, 0.5f, Sounds.Wand, 1.5f) { CursorClip = Sounds.WandAimLoop },
        new(BoosterType.MagicTornado, Pictures.Board.Tornado, 0.6f, Sounds.Tornado, 1.8f) { CursorClip = Sounds.TornadoAimLoop },
        new(BoosterType.StarBall, Pictures.Elements.StarBallBooster, 0.72f, Sounds.StarBall, 2.2f) { CursorClip = Sounds.StarBallAimLoop },
        new(BoosterType.Dynamite, Pictures.Board.Dynamite, 0.75f, Sounds.Dynamite, 1.2f),
        new(BoosterType.Bomb, Pictures.Elements.BombBooster, 0.75f, Sounds.Bomb, 1.2f),
    ];

    /// <summary>
    /// A type without a template, such as None, throws.
    /// </summary>
    public static BoosterData Of(BoosterType type) =>
        Array.Find(Templates, data => data.Type == type) ?? throw new InvalidOperationException("Booster type doesn't have data asset");
}
