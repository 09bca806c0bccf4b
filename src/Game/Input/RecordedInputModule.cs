namespace Noxa;

/// <summary>Stands beside an event system and leads it to the game's input.</summary>
public sealed class RecordedInputModule : Component
{
    protected override void Awake()
    {
        var source = SceneObject.Add<RecordedInput>();
        if (GetComponent<EventSystem>() is { } events) events.Source = source;
    }
}
