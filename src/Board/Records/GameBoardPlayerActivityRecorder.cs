/*
 * Collects the player's actions in the order they are added, which is the order
 * GameBoardPlayerActivityPlayback hands them out in. The public methods each build one
 * PlayerActivityData and pass it to Add, which stores it and then tells listeners. ToJSONString
 * writes the whole list as the array that InitActivities reads.
 */
namespace Noxa.Switcher;

public sealed class GameBoardPlayerActivityRecorder
{
    private readonly List<PlayerActivityData> activities = [];

    /// <summary>Gets each record as text when it is made.</summary>
    public event Action<string>? OnActivityRecorded;

    public int Count() => activities.Count;

    public void AddSwap(Position from, Position to, bool faulty) =>
        Add(new(faulty ? PlayerActivityType.FaultySwap : PlayerActivityType.Swap, from, to));

    public void AddHandGrabber(Position pos) => Add(new(PlayerActivityType.HandGrabber, pos));

    public void AddTornado() => Add(new(PlayerActivityType.Tornado));

    public void AddGoldMixture() => Add(new(PlayerActivityType.GoldMixture));

    /// <summary>
    /// With the default, the record leaves the extra moves out, and reading it gives ByProduct
    /// again.
    /// </summary>
    public void AddEndSwipe(int endSwipeId, int extraMoves = PlayerActivityData.ByProduct) =>
        Add(new(PlayerActivityType.EndSwipe, EndSwipeId: endSwipeId, ExtraMoves: extraMoves));

    public void AddStarBall() => Add(new(PlayerActivityType.StarBall));

    public void AddMagicWand(Position pos) => Add(new(PlayerActivityType.MagicWand, pos));

    public void AddMagicTornado(Position pos) => Add(new(PlayerActivityType.MagicTornado, pos));

    public string ToJSONString() => JsonNode.NewArray(activities.Select(activity => activity.ToJSON())).ToString();

    private void Add(PlayerActivityData activity)
    {
        // Stored before the event is raised, so a listener that asks for Count or the full text
        // finds this action included.
        activities.Add(activity);
        OnActivityRecorded?.Invoke(activity.ToJSON().ToString());
    }
}
