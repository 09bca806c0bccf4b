/*
 * Builds the particle bursts of popups that celebrate: feathers, gold and the sparks of a
 * firework. Each maker goes through Burst, which sets up a system that waits to be told. ByItself
 * and MakeFirework then switch on PlaysOnEnable, so that theirs start without a call. Sparks and
 * Gold are single effects shared by the systems made from them, while Feathers makes a new one for
 * each call because the delay differs.
 */
using System.Numerics;
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>What flies around popups that celebrate.</summary>
public static class PopupEffects
{
    /// <summary>
    /// The same length as PanelTime in PopupMotion, which is private there, so a change to one must
    /// be repeated in the other. Buttons may still be springing in at that moment: with five parts
    /// the entrance lasts 0.1 + 5 * 0.04 + 0.2 = 0.5 seconds.
    /// </summary>
    private const float EntranceSeconds = 0.35f;

    /// <summary>
    /// Each name is the end of a picture's name, as in "board/feather#pink"; a new colour needs a
    /// picture to match.
    /// </summary>
    private static readonly string[] FeatherColours = ["pink", "yellow", "green", "blue", "purple", "white"];

    public static readonly Template Firework = new("Firework", MakeFirework);

    private static ParticleEffect Feathers(float delay) => new()
    {
        Delay = delay,
        Sprites = [.. FeatherColours.Select(colour => Art.Find("board/feather#" + colour)!)],
        Burst = 14,
        Duration = 0.05f,
        Lifetime = new Between(0.9f, 1.6f),
        Radii = new Vector2(0.5f),
        Speed = new Between(2.5f, 6.5f),
        Gravity = new Vector2(0, -3.2f),
        Drag = 2.4f,
        Size = new Between(0.28f, 0.5f),
        Angle = new Between(0, 360),
        Spin = new Between(-220, 220),
        Sizes = [0.5f, 1, 0.9f],
        Colors = [Color.White, Color.White, Color.White, Color.White.WithAlpha(0)],
        StaysBehind = true,
    };

    private static readonly ParticleEffect Sparks = new()
    {
        Sprites = [Art.Find(Pictures.Effects.Star), Art.Find(Pictures.Effects.Spark)],
        Burst = 26,
        Duration = 0.05f,
        Lifetime = new Between(0.6f, 1.1f),
        Speed = new Between(1.6f, 4.2f),
        Gravity = new Vector2(0, -2.2f),
        Drag = 2,
        Size = new Between(0.18f, 0.42f),
        Spin = new Between(-180, 180),
        Sizes = [0.4f, 1, 0],
        Tints = [Palette.Gold, Palette.Ribbon, Palette.Go, Color.Parse("#5DB6FF"), Color.White],
        StaysBehind = true,
    };

    private static readonly ParticleEffect Gold = new()
    {
        Delay = EntranceSeconds,
        Sprites = [Art.Find(Pictures.Interface.GoldBar), Art.Find(Pictures.Interface.Coin), Art.Find(Pictures.Interface.StarWon)],
        Burst = 22,
        Duration = 0.05f,
        Lifetime = new Between(0.8f, 1.3f),
        Speed = new Between(3, 7),
        Gravity = new Vector2(0, -7),
        Drag = 1.4f,
        Size = new Between(0.3f, 0.55f),
        Spin = new Between(-240, 240),
        Sizes = [0.4f, 1, 1, 0],
        StaysBehind = true,
    };

    /// <summary>Throws feathers from a place, when it is told to.</summary>
    public static ParticleSystem FeatherBurst() => Burst("Feathers", Feathers(delay: 0));

    /// <summary>Throws feathers when its popup has come in.</summary>
    public static ParticleSystem Cheer() => ByItself("Feathers", Feathers(EntranceSeconds)).At(Corner.Middle);

    /// <summary>Throws gold when its popup has come in.</summary>
    public static ParticleSystem GoldShower() => ByItself("Gold", Gold);

    private static ParticleSystem ByItself(string name, ParticleEffect effect)
    {
        var burst = Burst(name, effect);
        // Must follow Burst, which sets this to false. In calm mode it stays false, and the popup
        // comes in without the burst.
        burst.PlaysOnEnable = !PressMotion.IsCalm;
        return burst;
    }

    /// <summary>Bursts some way above its place; turned, it leans to a side.</summary>
    private static SceneObject MakeFirework()
    {
        const float Height = 300;
        var burst = Burst("Burst", Sparks);
        burst.PlaysOnEnable = true;
        // The root has no size and the burst hangs 300 above it, so turning the root swings the
        // burst along an arc: at 30 degrees it stands 150 to the side and about 260 up.
        return Make<RectTransform>("Firework").Size(0, 0).Containing(burst.At(Corner.Middle, 0, -Height)).SceneObject;
    }

    private static ParticleSystem Burst(string name, ParticleEffect effect)
    {
        // Effects are measured in world units, a canvas in pixels.
        var burst = Make<ParticleSystem>(name).Size(0, 0).Scale(Sprite.PixelsPerUnit);
        (burst.Effect, burst.PlaysOnEnable, burst.SortingLayer) = (effect, false, Layers.Tips);
        return burst;
    }
}
