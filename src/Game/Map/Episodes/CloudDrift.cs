using System.Numerics;

namespace Noxa;

/// <summary>Lets a cloud sway a little, and takes it aside when its time has come.</summary>
public sealed class CloudDrift : Component
{
    private const float SwayWidth = 0.12f;
    private const float SwaySeconds = 9;
    private const float LeaveSeconds = 1.4f;
    private const float LeaveWidth = 5;

    private SpriteRenderer picture = null!;
    private Vector3 home;
    private float phase;
    private float leaving = -1;

    /// <summary>It goes to the side on which it stands, and is gone.</summary>
    public void Leave() => leaving = 0;

    protected override void Awake()
    {
        picture = GetComponent<SpriteRenderer>()!;
        home = Transform.LocalPosition;
        // Neighbours don't sway together.
        phase = home.X + home.Y * 1.7f;
    }

    protected override void Update()
    {
        float aside = PressMotion.IsCalm ? 0 : SwayWidth * MathF.Sin((float)Time.Now / SwaySeconds * MathF.Tau + phase);
        if (leaving >= 0)
        {
            leaving += Time.DeltaTime / LeaveSeconds;
            if (leaving >= 1)
            {
                SceneObject.Destroy();
                return;
            }
            picture.Color = Color.White.WithAlpha(1 - leaving);
            aside += TweenHelper.EaseInCubic(leaving) * (home.X < 0 ? -LeaveWidth : LeaveWidth);
        }
        Transform.LocalPosition = home with { X = home.X + aside };
    }
}
