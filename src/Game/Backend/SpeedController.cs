namespace Noxa;

public interface ISpeedController
{
    void SetSpeed(float speed);
}

/// <summary>How fast the game runs, as the server wants it.</summary>
public sealed class SpeedController : ISpeedController
{
    public event Action<float>? OnSpeedChange;

    public float Speed { get; private set; } = 1;

    public void SetSpeed(float speed)
    {
        Speed = speed;
        OnSpeedChange?.Invoke(speed);
    }
}
