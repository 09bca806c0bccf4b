using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>
/// Shoots out at what its owner collects and reels that in. It aims where the piece comes from, so every delivery is let in.
/// </summary>
public sealed class Tongue
{
    private const float Width = 0.09f, TipSize = 0.2f, ShotSeconds = 0.35f, Glance = 0.035f;

    private readonly AnimatedElementView view;
    private readonly StretchedLine line;
    private readonly PuppetPart? pupils;
    private bool hasFeltGold, isShooting;

    public Tongue(AnimatedElementView view)
    {
        this.view = view;
        line = StretchedLine.AddTo(view, Width);
        (line.FromPart, line.Layer, line.Color) = (view.Body!.FindPart("throat"), Layers.Effects, Color.Parse("#FF6F9B"));
        line.AddTip(Pictures.Board.TongueTip, TipSize);
        pupils = view.Body.FindPart("pupils");
    }

    /// <summary>What it will catch next: its owner keeps an eye on it.</summary>
    public ElementView? Target { get; set; }

    /// <summary>It sticks to the piece, which may come now.</summary>
    public bool HasCaught { get; private set; }

    /// <summary>Once a frame.</summary>
    public void Watch()
    {
        hasFeltGold &= view.IsGoldComing || isShooting;
        var way = Target.IsAlive() ? Target.Transform.Position - view.Transform.Position : default;
        if (view.Body!.FlipX) way.X = -way.X;
        pupils?.Move = way is { X: 0, Y: 0 } ? default : Glance * Vector2.Normalize(new Vector2(way.X, way.Y));
    }

    /// <summary>Gold has reached its owner.</summary>
    public void FeelGold() => hasFeltGold = true;

    /// <param name="prey">In the world.</param>
    public void Aim(Vector3 prey)
    {
        if (!HasCaught) line.To = prey;
    }

    public IEnumerator Shoot()
    {
        isShooting = true;
        // The rules send the piece with the gold, which has yet to spread on screen.
        do yield return null;
        while (view.IsGoldComing && !hasFeltGold);
        // Whoever is hit by gold or still lands is done with that first.
        while (view.Body!.LastState is { IsPlaying: true, Times: 1 }) yield return null;
        yield return Wait.Seconds(view.PlayAnimation("gather"));
        view.PlayAudioClip(AudioClip.Named(Sounds.Release));
        yield return line.Reach(1, ShotSeconds);
        HasCaught = true;
    }

    /// <returns>Where the piece is at its tip.</returns>
    public Vector3 Reel(Vector3 from, Vector3 to, float progress) => line.To = Curve.Straight.At(from, to, progress);

    public void Retract() => (line.Share, HasCaught, isShooting) = (0, false, false);
}
