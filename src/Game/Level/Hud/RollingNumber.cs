namespace Noxa;

/// <summary>A number that counts to each new value, quickly at first and slower towards the end.</summary>
internal struct RollingNumber
{
    private const float RollTime = 0.6f;

    private int from, to;
    private float time;

    /// <summary>What is shown now.</summary>
    public int Shown { get; private set; }

    public readonly bool IsRolling => Shown != to;

    /// <summary>Shows a value without counting to it.</summary>
    public void Set(int value) => (from, to, Shown) = (value, value, value);

    public void RollTo(int value) => (from, to, time) = (Shown, value, 0);

    /// <returns>Whether another number is shown than before.</returns>
    public bool Advance(float seconds)
    {
        if (!IsRolling) return false;
        time += seconds;
        int former = Shown;
        Shown = time >= RollTime || PressMotion.IsCalm ? to : from + (int)((to - from) * TweenHelper.EaseOutCubic(time / RollTime));
        return Shown != former;
    }
}
