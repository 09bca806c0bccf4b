using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>New pieces don't pop up in the air: in the last moments before they set off they grow out of the generator.</summary>
public sealed partial class Spawner
{
    private const float EmergeSeconds = 0.16f;
    private const float SmallestScale = 0.25f;

    private readonly List<(ElementView Piece, int Life, Vector3 Place)> coming = [];

    private ElementView? made, gift;
    private int madeLife, giftLife;

    /// <summary>The rules have made something that has not asked for it yet.</summary>
    public bool IsExpecting => made.IsAlive() && made.Life == madeLife;

    /// <summary>What it made last is about to be collected, and rests where it was set down.</summary>
    public bool IsGiftWaiting =>
        gift.IsAlive() && gift.Life == giftLife && gift is { IsCurrentlyCollected: true, IsLeaving: false };

    /// <summary>Called with the first of a batch.</summary>
    public System.Action? Expects { get; init; }

    /// <summary>Where they come out, from the view's middle.</summary>
    public Vector2 Mouth { get; set; }

    /// <summary>Until it sets off, the generator's own drawing shows what comes.</summary>
    public bool IsDrawn { get; init; }

    /// <summary>The rules have made it; its request follows.</summary>
    public void Expect(ElementView piece)
    {
        bool isFirst = !IsExpecting;
        due = isFirst ? 1 : due + 1;
        (made, madeLife) = (gift, giftLife) = (piece, piece.Life);
        if (isFirst) Expects?.Invoke();
    }

    /// <summary>A piece has been put where its flight will begin: it hides until it emerges.</summary>
    /// <param name="z">The depth of that flight.</param>
    public void Hide(ElementView piece, float z)
    {
        if (piece == view) return;
        piece.SceneObject.Active = false;
        if (Motion is null || Timing.After == 0 || IsDrawn) return;
        coming.Add((piece, piece.Life, piece.Transform.LocalPosition with { Z = z }));
    }

    private IEnumerator Emerge(float secondsToGate)
    {
        for (double gate = Time.Now + secondsToGate; Time.Now < gate && !IsReleasing;)
        {
            if (gate - Time.Now < EmergeSeconds) ShowComing(Ease.Out.At(1 - (float)(gate - Time.Now) / EmergeSeconds));
            yield return null;
        }
    }

    private void ShowComing(float progress)
    {
        var mouth = view.Transform.LocalPosition + new Vector3(Mouth, 0);
        foreach (var (piece, life, place) in coming)
        {
            if (!piece.IsAlive() || piece.Life != life) continue;
            piece.SceneObject.Active = true;
            piece.MadeVisible();
            piece.Transform.LocalPosition = Vector3.Lerp(mouth, place, progress) with { Z = place.Z };
            piece.Transform.LocalScale = new Vector3(new Vector2(float.Lerp(SmallestScale, piece.SpawnScale, progress)), 1);
        }
    }
}
