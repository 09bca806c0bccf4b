/*
 * Fetches the scores of a level's friends in a routine and shows them as a scrolling row of
 * places. Configure clears the old list and starts Load; Load fills Toplist and sets canBeEnabled,
 * while Show sets showRequested. The list opens when both flags are set: Show returns early if the
 * scores are still missing, and Load calls Show itself when it ends after the request. Disable
 * takes back the scores and their flag but leaves the request standing, so a later Configure can
 * open its list without another Show.
 */
using System.Collections;
using Noxa.Animation;

namespace Noxa;

/// <summary>
/// How the friends did in a level. It appears once the scores are there and its popup stands, in whichever order that happens.
/// </summary>
public sealed class ToplistConfigurator : Component
{
    private const int FriendEntriesLimit = 9;
    /// <summary>
    /// The pause grows by a tenth of a second with each attempt, so twenty attempts without scores
    /// wait 0.1 + 0.2 + ... + 2.0 = 21 seconds in all.
    /// </summary>
    private const int MostAttempts = 20;
    private const float PauseStep = 0.1f, FadeSeconds = 0.1f;

    public ScrollView ScrollView = null!;
    public Template EntryTemplate = null!;
    public SceneObject ToplistObject = null!;

    private ToplistEntry[] Toplist = [];
    private Routine? loading;
    private bool canBeEnabled;
    private bool showRequested;

    /// <summary>Those who are logged out see it too, with the way to their friends in place of the scores.</summary>
    public static bool IsPossible =>
        Facebook.instance is { IsLoggedIn: true } || (Facebook.instance is { IsInitialized: true } && !Platform.IsWeb);

    public void Configure(Level level, ToplistType type)
    {
        // Hiding the old list first matters, because Show does nothing while ToplistObject is
        // active.
        Disable();
        StopRoutine(loading);
        loading = IsPossible ? StartRoutine(Load(level, type)) : null;
    }

    public void Show()
    {
        showRequested = true;
        if (!canBeEnabled || ToplistObject.Active) return;
        SceneObjectUtil.DestroyAllChildren(ScrollView.Content);
        ToplistObject.Active = true;
        ScrollView.Initialize(
            FriendEntriesLimit, Toplist.Length, (row, id, _) => Fill((ToplistEntryConfigurator)row, id), null, null, reverse: true);
        // Nine rows at most are made, however many entries there are: with 30 entries there are 9
        // rows, with 4 there are 4. The callback given to Initialize fills a row again for another
        // index.
        for (int i = 0; i < Math.Min(FriendEntriesLimit, Toplist.Length); i++)
        {
            var row = EntryTemplate.Instantiate<ToplistEntryConfigurator>(ScrollView.Content);
            ScrollView.Add(row);
            Fill(row, i);
        }
        ScrollView.ScrollRect.HorizontalNormalizedPosition = 0;
        Fader.Assign(ToplistObject).In(FadeSeconds).StartAnimation();
    }

    public void Disable() => (ToplistObject.Active, canBeEnabled, Toplist) = (false, false, []);

    private IEnumerator Load(Level level, ToplistType type)
    {
        yield return null;
        // Without a login there is nothing to ask for: Toplist stays empty, and the panel is
        // released all the same with no rows in it.
        if (Facebook.instance!.IsLoggedIn)
        {
            IReadOnlyList<ToplistEntry>? scores = null;
            for (int attempt = 1; scores is not { Count: > 0 } && attempt <= MostAttempts; attempt++)
            {
                scores = Toplists.instance?.GetForLevel(level, type);
                // This wait follows a successful attempt too, so even scores found at once take a
                // tenth of a second.
                yield return Wait.RealSeconds(attempt * PauseStep);
            }
            // Who has skipped the level has not played it.
            Toplist = [.. (scores ?? []).Where(entry => !string.IsNullOrEmpty(PlayerProfiles.instance?.GetNameForId(entry.Id))
                && (type == ToplistType.Hats || entry.Score > PlayerProgress.LevelSkippedScore))];
            // Leaving here keeps canBeEnabled false, so a list without entries is not shown by a
            // later Show either.
            if (Toplist.Length == 0) yield break;
        }
        canBeEnabled = true;
        if (showRequested) Show();
    }

    private void Fill(ToplistEntryConfigurator row, int index) => row.Configure(
        Toplist[index].Id, PlayerProfiles.instance?.GetFirstNameForId(Toplist[index].Id) ?? "", Toplist[index].Score, index);
}
