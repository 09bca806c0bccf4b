/*
 * Shows a booster's drawing enlarged and plays its motion. Make builds the object with its puppet,
 * Activate picks the drawing and starts the motion, and IsAnimating tells whether it still runs.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Announces a booster that enters the board: it is shown large before it goes to its cell.</summary>
public sealed class BoosterSpawner : Component
{
    private const float Large = 1.25f;

    private static readonly Dictionary<BoosterType, string> Drawings = new()
    {
        [BoosterType.GoldMixture] = Pictures.Elements.GoldMixtureBooster,
        [BoosterType.Wand] = Pictures.Elements.WandBooster,
        [BoosterType.TrippleWand] = Pictures.Elements.TrippleWandBooster,
        [BoosterType.MagicTornado] = Pictures.Elements.MagicTornadoBooster,
        [BoosterType.StarBall] = Pictures.Elements.StarBallBooster,
        [BoosterType.Dynamite] = Pictures.Elements.DynamiteBooster,
        [BoosterType.Bomb] = Pictures.Elements.BombBooster,
        [BoosterType.StellarCircle] = Pictures.Board.StellarCircle,
        [BoosterType.MeteorCircle] = Pictures.Board.MeteorCircle,
    };

    private Puppet Bones = null!;

    public bool IsAnimating => Bones.IsPlaying;

    public static BoosterSpawner Make()
    {
        var spawner = new SceneObject("BoosterSpawner").Add<BoosterSpawner>();
        // Bones is set only here, and both Activate and IsAnimating rely on it, so a spawner has
        // to come from Make.
        spawner.Bones = spawner.SceneObject.Add<Puppet>(it => it.SortingLayer = Layers.Boosters);
        spawner.Transform.LocalScale = new Vector3(Large, Large, 1);
        return spawner;
    }

    public void Activate(BoosterType type)
    {
        // A type without an entry keeps the drawing that was there before, and the motion starts
        // all the same.
        if (Drawings.TryGetValue(type, out string? drawing)) Bones.Drawing = drawing;
        Bones.Play("active", 1);
    }
}
