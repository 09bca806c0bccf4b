namespace Noxa;

public sealed class CrashlyticsInput : Component
{
    /// <summary>Comes with the release: by then the press has selected what it has hit.</summary>
    public static event Action? MouseButtonDown;

    protected override void Update()
    {
        if (Input.GetMouseButtonUp(0)) MouseButtonDown?.Invoke();
    }
}
