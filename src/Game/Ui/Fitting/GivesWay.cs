namespace Noxa.Ui;

/// <summary>A part of a level that fades while a popup needs its place.</summary>
public sealed class GivesWay : Component
{
    private const float FadeTime = 0.15f;

    public SharedPlace Place;

    private CanvasGroup group = null!;

    protected override void Awake() => group = SceneObject.Add<CanvasGroup>();

    protected override void Update()
    {
        float step = Time.UnscaledDeltaTime / FadeTime;
        group.Alpha = Math.Clamp(group.Alpha + (TakesPlace.IsTaken(Place) ? -step : step), 0, 1);
    }
}
