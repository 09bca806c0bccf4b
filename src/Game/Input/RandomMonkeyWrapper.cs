/*
 * Moves the pointer by a smoothed random walk and presses the left button by chance. Each update
 * first moves the pointer, then decides about the button from its state in monkeyState and from
 * the frames it must still be held.
 */
using System.Numerics;

namespace Noxa.Internal;

/// <summary>Wanders over the screen and presses now and then.</summary>
public sealed class RandomMonkeyWrapper : MonkeyWrapper
{
    private const float Fastest = 30, Inertia = 5;
    /// <summary>
    /// Compared with a draw from 0 to 1: a free button is pressed in about 5 of 100 frames, and one
    /// held long enough is let go in about 66 of 100.
    /// </summary>
    private const double ReleaseBelow = 0.66, PressAbove = 0.95;

    private Vector3 monkeyMouseDirection;
    private float depth;
    private int monkeyButtonHeldFrames;

    public override void StartWrapper()
    {
        base.StartWrapper();
        (monkeyMouseDirection, depth) = (new Vector3(1, -5, 0), 0);
    }

    public override void UpdateWrapper()
    {
        Wander();
        bool isHeld = monkeyState.Buttons[0] != 0;
        // A press sets the counter to 30, so release is left to chance only after 30 further
        // frames.
        if (isHeld && monkeyButtonHeldFrames >= 1)
        {
            monkeyButtonHeldFrames--;
            SetButton(held: true);
        }
        else if (isHeld)
        {
            bool stays = random.NextDouble() > ReleaseBelow;
            SetButton(held: stays, released: !stays);
        }
        else
        {
            monkeyButtonHeldFrames = monkeyKeepButtonHeldFrames;
            bool presses = random.NextDouble() > PressAbove;
            SetButton(held: presses, pressed: presses);
        }
    }

    private void Wander()
    {
        float x = random.Range(-1, 1), y = random.Range(-1, 1), speed = random.Range(0, Fastest);
        // Far from the middle it is drawn back.
        float reach = Screen.Height / 4f;
        var pull = new Vector3(Center - monkeyState.Position, -depth);
        // No pull within a quarter of the screen's height from the middle, and one of fixed length
        // beyond: at a height of 1080, 270 units.
        pull = pull.Length() > reach ? Vector3.Normalize(pull) * reach : Vector3.Zero;
        // The old direction weighs five parts in six, which turns jumps into curves.
        monkeyMouseDirection = (pull + new Vector3(x, y, 0) * speed + Inertia * monkeyMouseDirection) / (Inertia + 1);
        var place = monkeyState.Position + new Vector2(monkeyMouseDirection.X, monkeyMouseDirection.Y);
        // Keeps the pointer on the stage, however strong the push.
        monkeyState.Position = Vector2.Clamp(place, Vector2.Zero, Screen.Stage.Size);
        depth += monkeyMouseDirection.Z;
    }
}
