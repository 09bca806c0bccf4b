using System.Collections;

namespace Noxa;

/// <summary>Acts on what has happened once the map has settled, and on whatever comes in while the player looks at it.</summary>
public sealed class MapEnteredEventProcessor : MapEventProcessor
{
    private const float SettlingSeconds = 0.666f;

    public MapController MapController = null!;

    private bool isReady;

    protected override void OnEnable()
    {
        isReady = false;
        var network = Facebook.instance;
        network?.OnLoggedIn += ProcessWhenIdle;
        UntilDisabled(() => network?.OnLoggedIn -= ProcessWhenIdle);
        StartRoutine(ProcessWhenReady());
    }

    protected override void Update()
    {
        if (isReady && Events.instance is { Count: > 0 }) ProcessWhenIdle();
    }

    private IEnumerator ProcessWhenReady()
    {
        while (Events.instance is null || StateFlow.Flow.instance is null || MapController.IsBusy || !MapController.IsShown)
            yield return null;
        yield return Wait.RealSeconds(SettlingSeconds);
        Process(Events.When.MapEntered, expireRunning: true);
        isReady = true;
    }
}
