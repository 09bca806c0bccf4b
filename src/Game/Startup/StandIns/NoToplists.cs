using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>No level has a list of friends' scores.</summary>
internal sealed class NoToplists : IToplistState
{
    public IReadOnlyList<ToplistEntryDto>? Get(Level level) => null;

    public void Set(Level level, ToplistEntryDto[] entries)
    {
    }

    public void AddScore(Level level, PlayerId id, int score)
    {
    }
}
