namespace Noxa;

public interface ISpeedController
{
    void SetSpeed(float speed);
}

/// <summary>How fast the game runs, as the server wants it, but never so slow or fast that it can't be played.</summary>
public sealed class SpeedController : ISpeedController
{
    private const float Slowest = 0.25f;
    private const float Fastest = 4;

    public event Action<float>? OnSpeedChange;

    public float Speed { get; private set; } = 1;

    public void SetSpeed(float speed)
    {
        if (!float.IsFinite(speed)) return;
        Speed = Math.Clamp(speed, Slowest, Fastest);
        OnSpeedChange?.Invoke(Speed);
    }
}
