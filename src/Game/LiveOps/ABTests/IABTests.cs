using Noxa.Backend.Internal;

namespace Noxa;

public interface IABTests
{
    Dictionary<string, ABTest> GetAll();
}

public interface IABTestsState : IABTests
{
    void SetABTest(string name, ABTest test);

    void ClearAll();

    /// <summary>What the tests write into such an event in such an answer.</summary>
    JsonNode? GetEventOverride(ABTestEventCall call, EventId id);

    IReadOnlyList<EventId> GetEventsToAdd(ABTestEventCall call);

    /// <summary>An answer of this kind was changed: what holds only once is done with.</summary>
    void ClearAllOnlyOnce(ABTestEventCall call);
}
