/*
 * Moves a hand over the board from one cell to another, in rounds. One clock gives press, drag and
 * fade; each late update turns them into opacity, scale and place, and enabling starts a new
 * round.
 */
using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Shows again and again how a piece is dragged onto its neighbour.</summary>
internal sealed class DraggingHand : Tone
{
    private const float PressTime = 0.25f, DragTime = 0.55f, RestTime = 0.4f, Round = 1.7f;
    private const float RaisedScale = 1.15f;

    /// <summary>The finger's tip, from the picture's middle, in sizes of the picture.</summary>
    private static readonly Vector2 Tip = new(-0.11f, 0.4f);

    public Move Move = new(default, default);

    private float time, shown;

    public override float Alpha => shown;

    protected override void OnEnable()
    {
        time = 0;
        base.OnEnable();
    }

    protected override void LateUpdate()
    {
        time = (time + Time.DeltaTime) % Round;
        float press = Math.Clamp(time / PressTime, 0, 1);
        float way = PressMotion.IsCalm ? 0 : TweenHelper.EaseOutSine(Math.Clamp((time - PressTime) / DragTime, 0, 1));
        // Leaving begins at 0.25 + 0.55 + 0.4 = 1.2 s and ends at 1.45 s; the hand then stays
        // unseen until 1.7 s.
        float leave = Math.Clamp((time - PressTime - DragTime - RestTime) / PressTime, 0, 1);
        shown = press * (1 - leave);

        var rect = (RectTransform)Transform;
        float scale = float.Lerp(RaisedScale, 1, press - leave);
        rect.LocalScale = new Vector3(scale, scale, 1);
        var place = Vector3.Lerp(GameBoardBaseOffset.PlaceOf(Move.From), GameBoardBaseOffset.PlaceOf(Move.To), way);
        // The scale must be set before this, as TransformVector uses it to keep the fingertip on
        // the spot.
        rect.Position = place with { Z = rect.Position.Z } - rect.TransformVector(new Vector3(Tip * rect.Size, 0));
    }
}
