/*
 * Turns running totals into steps: which one an amount lies in, how long it is and how far it has
 * been filled. RequirementIndex finds the player's own step, while CurrentEventRequirementIndex
 * steps back by one for each waiting reward, so that screens show earned steps first. The list
 * must be in ascending order, and without a round it is empty.
 */
namespace Noxa;

/// <summary>The requirements are running totals; a step is the way from one to the next.</summary>
public abstract partial class Collecting<TIcon>
{
    private const int MostGiftsShown = 3;

    public bool IsCompleted => Requirements is [.., var last] && TotalAmount >= last;

    public int PendingGifts => Math.Min(GiftsLeft, MostGiftsShown);

    public int CurrentEventRequirement => RequirementAt(CurrentEventRequirementIndex());

    public int CurrentEventRequirementRelative => CurrentEventRequirement - RequirementAt(CurrentEventRequirementIndex() - 1);

    /// <summary>
    /// With requirements 10, 30, 60 and a total of 35, this is 5 of 30; while one reward waits, the
    /// step before shows as full, 20 of 20.
    /// </summary>
    public int CurrentEventRelativeAmount => HasRewards
        ? CurrentEventRequirementRelative
        : TotalAmount - RequirementAt((CurrentEventRequirementIndex() is >= 0 and var index ? index : Requirements.Count) - 1);

    private IReadOnlyList<int> Requirements => (IReadOnlyList<int>?)GetRequirements() ?? [];

    /// <summary>Those that wait, and one for each step that is still to come.</summary>
    private int GiftsLeft => HasCurrentEvent ? Rewards.Count + StepsLeft : 0;

    private int StepsLeft => RequirementIndex() is >= 0 and var index ? Requirements.Count - index : 0;

    public List<int>? GetRequirements() => CurrentEvent?.News.Requirements;

    public int CurrentEventRequirementIndex() =>
        GiftsLeft > 0 ? Math.Max(Requirements.Count - GiftsLeft, 0) : RequirementIndex();

    /// <summary>
    /// The check above 0 matters: once all are reached the index is -1, and position 0 would match.
    /// </summary>
    public bool CollectingForReward(int position) => position > 0 && position == RequirementIndex() + 1;

    public int RequirementIndex(int? amount = null)
    {
        for (int i = 0; i < Requirements.Count; i++)
            if ((amount ?? TotalAmount) < Requirements[i]) return i;
        return -1;
    }

    public int NextRequirement(int? amount = null) =>
        Requirements is [.., var last] ? Math.Min(ListHelper.CeilOnIntArray((amount ?? TotalAmount) + 1, Requirements), last) : 0;

    public int PrevRequirement(int? amount = null) => Requirements is [var first, ..] && (amount ?? TotalAmount) >= first
        ? ListHelper.FloorOnIntArray(amount ?? TotalAmount, Requirements)
        : 0;

    /// <summary>
    /// An amount of 35 among 10, 30, 60 gives 60 - 30 = 30. Looking back from end - 1 keeps the end
    /// from being found as its own start.
    /// </summary>
    public int RelativeRequirement(int? amount = null)
    {
        int end = NextRequirement(amount);
        return end - PrevRequirement(end - 1);
    }

    public int RelativeAmount(int amount, int requirement) => amount >= requirement || Requirements.Count == 0
        ? RelativeRequirement(requirement - 1)
        : Math.Max(amount - PrevRequirement(requirement - 1), 0);

    /// <summary>
    /// An index out of range, such as -1, gives 0, which lets the first step start from 0.
    /// </summary>
    private int RequirementAt(int index) => Requirements.ElementAtOrDefault(index);
}
