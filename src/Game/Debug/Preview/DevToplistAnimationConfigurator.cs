/*
 * Plays the climb from the last place to the first. Start runs Configure, which sorts the players,
 * sets up the scroll view, adds the visible entries, fades the list in, waits and then asks for
 * the move. The scroll view calls back to fill an entry by its index and to swap two places in
 * Toplist.
 */
using System.Collections;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Shows how the player climbs a toplist. Its thirty players are its own: the game's stores know nothing of them.</summary>
public sealed class DevToplistAnimationConfigurator : Component, IDebugSection
{
    /// <summary>
    /// Nine entries are built for thirty places; the scroll view's callback fills them by index.
    /// </summary>
    private const int FriendEntriesLimit = 9, Players = 30, FewestWins = 10;
    private const float FadeSeconds = 0.1f, SecondsBeforeClimb = 4;

    private static readonly PlayerId Me = new(1);

    /// <summary>
    /// Player 1 has 10 wins and player 30 has 39, so there are no ties and Me, with id 1, starts at
    /// index 29.
    /// </summary>
    private readonly Dictionary<PlayerId, int> Wins =
        Enumerable.Range(0, Players).ToDictionary(i => new PlayerId(i + 1), i => FewestWins + i);
    private readonly ScrollArea area = Scroll(8);
    private readonly ScrollView ScrollView = new();
    private readonly CanvasGroup fading = new() { Alpha = 0 };

    /// <summary>Kept in step with the list on the screen.</summary>
    public List<PlayerId> Toplist { get; private set; } = [];

    public Node[] Furnish() => [Make<RectTransform>("Toplist").FillWidth().Height(720).Containing(area.With(fading).With(ScrollView))];

    protected override void Start() => StartRoutine(Configure());

    private IEnumerator Configure()
    {
        Toplist = [.. Wins.Keys.OrderByDescending(id => Wins[id])];
        // A swap moves only the ids. Wins stays as it is, so Me keeps a score of 10 on the way up.
        ScrollView.Initialize(
            FriendEntriesLimit, Toplist.Count, (entry, index, _) => ConfigureEntry((DevToplistAnimationEntryConfigurator)entry, index),
            (one, other) => (Toplist[one], Toplist[other]) = (Toplist[other], Toplist[one]), onCompleted: null, reverse: true);
        for (int index = 0; index < FriendEntriesLimit; index++)
        {
            var entry = DevToplistAnimationEntryConfigurator.Build();
            ScrollView.Content.Containing(entry);
            ScrollView.Add(entry);
            ConfigureEntry(entry, index);
        }
        // At 0.02 seconds a frame the alpha grows by 0.2, so the fade takes about five frames;
        // Math.Min stops it at 1.
        for (; fading.Alpha < 1; fading.Alpha = Math.Min(1, fading.Alpha + Time.DeltaTime / FadeSeconds)) yield return null;
        yield return Wait.Seconds(SecondsBeforeClimb);
        Time.TimeScale = 1;
        ScrollView.SetPendingIndexUpdate(new IndexUpdate(Toplist.IndexOf(Me), 0));
    }

    private void ConfigureEntry(DevToplistAnimationEntryConfigurator entry, int index) =>
        entry.Configure(Toplist[index] == Me, $"Test {Toplist[index].Id}", Wins[Toplist[index]], index);
}
