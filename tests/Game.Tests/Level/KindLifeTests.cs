using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>The board waits for its views without limit, so a view that never gets ready freezes a level.</summary>
public class KindLifeTests
{
    public static TheoryData<ElementType> Kinds => [.. Showroom.Kinds];

    /// <summary>Only some: <c>dotnet run --project tests/LevelFilm -- lives:Hen,Frog</c>.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void AKindIsPlayedToItsEndAndTheViewsKeepUp(ElementType kind)
    {
        var faults = KindLife.Play(kind);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
