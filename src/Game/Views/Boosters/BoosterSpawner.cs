/*
 * Builds one reusable announcement from a figure, a birth animation laid over it and a halo
 * behind. Make puts the parts together without playing anything. Activate picks the drawing for
 * the booster type and starts halo, stars and birth together; the caller can then ask IsAnimating
 * whether the birth is still running. Moving the booster to its cell isn't done here.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>
/// Announces a booster that enters the board: it bursts into being, large and in a ray of light, before it goes to its cell.
/// </summary>
public sealed class BoosterSpawner : Component
{
    private const float Size = 0.64f;

    /// <summary>
    /// Maps a booster to the picture it is announced with. Most come from the element pictures, but
    /// the two circles use those of the board.
    /// </summary>
    private static readonly Dictionary<BoosterType, string> Looks = new()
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

    /// <summary>
    /// A single picture of rays that turns slowly: it grows from nothing, keeps its size, and fades
    /// only in the last step of its colours.
    /// </summary>
    private static readonly Shower Halo = new(
        new ParticleEffect
        {
            Burst = 1,
            Duration = 0.05f,
            Lifetime = 2.4f,
            Speed = 0,
            Size = 0.8f,
            Spin = 50,
            Sizes = [0, 1, 1, 1, 1],
            Colors = [Tints.Gold, Tints.Gold, Tints.Gold, Tints.Gold, Tints.Gold.WithAlpha(0)],
        },
        Pictures.Effects.Rays);

    /// <summary>
    /// The birth animation on the figure. IsAnimating asks only this, so rays and stars may still
    /// be seen after it has turned false.
    /// </summary>
    public Puppet Bones = null!;

    private Puppet figure = null!;
    private ParticleSystem halo = null!;

    /// <summary>It still appears.</summary>
    public bool IsAnimating => Bones.IsPlaying;

    public static BoosterSpawner Make()
    {
        var spawner = new SceneObject("BoosterSpawner").Add<BoosterSpawner>();
        var look = new SceneObject("Look");
        look.Transform.LocalScale = new Vector3(Size, Size, 1);
        // The halo shares this layer; order 1 keeps the figure in front of it.
        spawner.figure = look.Add<Puppet>(it => (it.SortingLayer, it.SortingOrder) = (Layers.Boosters, 1));
        spawner.Bones = ElementLook.AddOverlay(spawner.figure, "birth");
        var light = new SceneObject("Halo");
        // Must not play yet, or the rays would appear as soon as the spawner is built.
        spawner.halo = Halo.AddTo(light, plays: false);
        spawner.halo.SortingLayer = Layers.Boosters;
        spawner.SceneObject.Containing(light, look);
        return spawner;
    }

    /// <param name="type">One without a look appears as a burst of stars.</param>
    public void Activate(BoosterType type)
    {
        // Comes before the birth is played, so that it starts on the right figure.
        if (Looks.TryGetValue(type, out string? drawing)) figure.Drawing = drawing;
        halo.Play();
        Showers.Stars.Burst(Transform, default);
        Bones.Play("active", 1);
    }
}
