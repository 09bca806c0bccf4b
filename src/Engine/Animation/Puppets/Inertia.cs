namespace Noxa.Engine;

/// <summary>What is loose stays behind when something rushes off, and swings past when it stops: a spring that follows the speed.</summary>
internal struct Inertia
{
    private const float Stiffness = 420, Damping = 15;

    // In puppet widths a second; at this speed everything is as far behind as it goes.
    private const float FullSpeed = 9;

    // Nobody runs that fast: it was put elsewhere.
    private const float Leap = 1.5f;
    private const float Still = 0.004f;

    private float place;
    private float speed;
    private bool knowsPlace;

    /// <summary>From −1, rushing to the left, to 1.</summary>
    public float Rush { get; private set; }

    public void Forget() => (knowsPlace, Rush, speed) = (false, 0, 0);

    /// <param name="now">Where it is, in puppet widths.</param>
    /// <param name="seconds">Since the last call.</param>
    /// <returns>Whether anything moves.</returns>
    public bool Follow(float now, float seconds)
    {
        float way = knowsPlace ? now - place : 0;
        (place, knowsPlace) = (now, true);
        if (way == 0 && Rush == 0 && speed == 0) return false;
        float wanted = Math.Abs(way) > Leap ? 0 : Math.Clamp(way / seconds / FullSpeed, -1, 1);
        float step = Math.Min(seconds, 1 / 30f);
        speed += ((wanted - Rush) * Stiffness - speed * Damping) * step;
        Rush += speed * step;
        if (way == 0 && Math.Abs(Rush) < Still && Math.Abs(speed) < 60 * Still) (Rush, speed) = (0, 0);
        return true;
    }
}
