using System.Numerics;
using Noxa.Ui;

namespace Noxa.Switcher.View;

/// <summary>A recipe of particles together with the names of its pictures.</summary>
/// <param name="effect">Shared by all that play it; lengths are in board units.</param>
/// <param name="pictures">One of them is picked for each particle.</param>
public sealed class Shower(ParticleEffect effect, params string[] pictures)
{
    private static readonly Material Light = new() { IsAdditive = true };

    /// <summary>Brightens what lies under it.</summary>
    public bool IsLight { get; init; }

    /// <summary>Makes an emitter that stays with its object.</summary>
    /// <param name="thing">An object of its own: its place is the emitter's.</param>
    /// <param name="plays">As soon as it is seen, and anew each time.</param>
    public ParticleSystem AddTo(SceneObject thing, bool plays = true) => thing.Add<ParticleSystem>(it =>
    {
        effect.Sprites = Array.ConvertAll(pictures, Art.Find);
        (it.Effect, it.PlaysOnEnable, it.SortingLayer, it.Material) = (effect, plays, Layers.Effects, IsLight ? Light : null);
    });

    /// <summary>Plays once at a place and is gone.</summary>
    /// <param name="place">In the space of the root.</param>
    public void Burst(Transform root, Vector3 place, Color? tint = null)
    {
        var burst = new SceneObject("Burst");
        AddTo(burst).Color = tint ?? Color.White;
        burst.Add<ParticleKiller>();
        burst.Transform.LocalPosition = place;
        burst.Transform.SetParent(root, keepWorldPlace: false);
    }
}
