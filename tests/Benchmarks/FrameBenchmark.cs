/*
 * Measures one step of a world crowded with moving things. FillScene builds the world, its
 * renderer and a camera, places the objects on a shared grid and runs the world warm; after that
 * the benchmark repeats Frame on this same world, which goes on ageing between calls. Cleanup
 * disposes of it at the end.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Noxa.Engine;
using Noxa.Tests;

namespace Noxa.Benchmarks;

/// <summary>
/// The processor's share of a busy frame, without the graphics driver: 81 puppets of seven parts, 60 sprites, 300 particles and 40 texts,
/// all moving. It must stay under 2 ms and allocate nothing.
/// </summary>
[MemoryDiagnoser]
public class FrameBenchmark
{
    private World world = null!;
    private SceneRenderer scene = null!;

    [GlobalSetup]
    public void FillScene()
    {
        world = new World();
        scene = new SceneRenderer(world);
        new SceneObject("Camera").With<Camera>().Enter();
        var page = new Texture(2048, 2048);
        var sprite = new Sprite(page, new Rect(0, 0, 128, 128));
        var style = new TextStyle(BlockFont.Make(), 0.3f, Color.White) { OutlineColor = Color.Black, ShadowColor = Color.Black };
        var puppet = TestPuppets.Make("""
            wave 1 loop
                all scale 0.3: 1.1 0.9 0.7: 0.95 1.05 1: 1
                head turn 0.5: 10 1: 0
                ear-left|-ear-right turn 0.2: 8 0.6: -8 1: 0
                eyes shut 0.4: 0 0.5: 1 0.6: 0
            """);
        // Puppets take the orders 0 to 800 in steps of 10, sprites 0 down to -59, and the texts
        // 1000, above both.
        for (int i = 0; i < 81; i++) AddPuppet(puppet, Place(i), i);
        for (int i = 0; i < 60; i++)
            Place(i, new SceneObject().With<SpriteRenderer>(it => (it.Sprite, it.SortingOrder) = (sprite, -i)).With<Swing>());
        for (int i = 0; i < 40; i++)
            Place(i, new SceneObject().With<TextRenderer>(it => (it.Text, it.Style, it.SortingOrder) = ("12 480 pts", style, 1000))
                .With<Swing>());
        Place(40, new SceneObject().With<ParticleSystem>(it => it.Effect = new ParticleEffect
        {
            Sprites = [sprite], Loops = true, Rate = 150, Lifetime = 2, Speed = 0.5f, Spin = 90,
        }));
        // 200 steps of 1/60 s are about 3.3 s, longer than the particle lifetime of 2 s, so the
        // measured frames start with the full 150 * 2 = 300 particles.
        for (int i = 0; i < 200; i++) Frame();
    }

    [GlobalCleanup]
    public void Cleanup() => world.Dispose();

    [Benchmark]
    public void Frame() => world.Step(1 / 60.0);

    /// <summary>
    /// Nine places to a row, centred on the origin: index 0 lies at (-2.8, -2.56), index 40 at (0,
    /// 0) and index 80 at (2.8, 2.56).
    /// </summary>
    private static Vector3 Place(int index) => new((index % 9 - 4) * 0.7f, (index / 9 - 4) * 0.64f, 0);

    private static void Place(int index, SceneObject thing)
    {
        thing.Transform.LocalPosition = Place(index);
        thing.Enter();
    }

    private static void AddPuppet(PuppetData data, Vector3 place, int order)
    {
        var puppet = new SceneObject("Puppet").With<Puppet>(it => (it.Data, it.SortingOrder, it.FirstMotion) = (data, order * 10, "wave"));
        puppet.Transform.LocalPosition = place;
        puppet.Transform.LocalScale = new Vector3(0.5f);
        puppet.Enter();
    }

    private sealed class Swing : Component
    {
        /// <summary>
        /// The instance id shifts the phase, so that the objects do not swing in step.
        /// </summary>
        protected override void Update() => Transform.LocalRotation = 10 * MathF.Sin((float)Time.Now * 3 + InstanceId);
    }
}
