/*
 * Runs one routine that takes an entry to its target by swaps with its neighbours. For each step
 * Travel rolls the list until both entries are there, lets Swap animate and then exchange them,
 * and rolls on if more steps follow. It shares currentVisible and two flags with the recycling in
 * Update: isSwapping holds that off during a swap, and hasRecycled tells Travel that an entry has
 * just been moved.
 */
using System.Collections;
using System.Numerics;

namespace Noxa;

/// <summary>Lets an entry climb or sink through the list, a place at a time.</summary>
public sealed partial class ScrollView
{
    private const float ANIM_TIME = 1, ANIM_TIME_SCROLL = 0.25f;

    private CanvasGroup? CanvasGroup;
    private Action<int, int>? OnSwapped;
    private System.Action? OnCompleted;
    private Routine? travel;
    private bool hasRecycled;
    private bool isSwapping;

    /// <summary>Speed of the list between two steps.</summary>
    public float AnimationVelocityModifier = 1.15f;

    /// <summary>An entry waits to set off until this is on.</summary>
    public bool AllowAnimation = true;

    /// <summary>Until the entry has arrived the player can't touch the list. None lets them at once.</summary>
    public void SetPendingIndexUpdate(IndexUpdate? update)
    {
        // Stopped first, so that two routines don't work on the list at once. A swap cut short
        // must also give up isSwapping, or Update would recycle no more.
        StopRoutine(travel);
        (travel, isSwapping) = (null, false);
        if (CanvasGroup.IsAlive()) CanvasGroup.BlocksRaycasts = update is null;
        if (update is not null) travel = StartRoutine(Travel(update));
    }

    /// <summary>Who leaves the list in the middle of it finds a list that answers when they come back.</summary>
    protected override void OnDisable()
    {
        if (travel is not null) SetPendingIndexUpdate(null);
        // A swap cut short leaves its two entries shifted. Their ids and order change only after
        // the animation, so resting the poses is enough.
        foreach (var element in currentVisible) element.GetTransfrom().Pose = Pose.Rest;
    }

    private IEnumerator Travel(IndexUpdate update)
    {
        yield return null;
        bool isPossible = IsId(update.CurrentIndex) && IsId(update.TargetIndex);
        // From 3 to 5 it swaps 3 with 4, then 4 with 5. Ids out of range skip the steps, yet
        // OnCompleted is still called.
        for (bool isPlaced = false; isPossible && !update.IsCompleted(); update.CurrentChanged())
        {
            // The list rolls until both neighbours are there, and comes to rest.
            while (Find(update.CurrentIndex) is null || Find(update.NearestIndexToSwap) is null || hasRecycled || !AllowAnimation)
            {
                int wanted = Find(update.CurrentIndex) is null ? update.CurrentIndex : update.NearestIndexToSwap;
                if (!hasRecycled && Find(wanted) is null) RollTowards(wanted);
                // Demands a frame without recycling before the swap begins.
                hasRecycled = false;
                yield return null;
            }
            if (!isPlaced) Place(update);
            isPlaced = true;

            isSwapping = true;
            yield return Swap(Find(update.CurrentIndex)!, Find(update.NearestIndexToSwap)!, update);
            isSwapping = false;
            if (update.NearestIndexToSwap != update.TargetIndex) yield return RollOn(update);
        }
        // Cleared first, so that the call below doesn't stop the routine it runs in.
        travel = null;
        SetPendingIndexUpdate(null);
        OnCompleted?.Invoke();
    }

    private bool IsId(int id) => id >= 0 && id < MaxId;

    private IScrollListElement? Find(int id)
    {
        foreach (var element in currentVisible)
            if (element.GetId() == id) return element;
        return null;
    }

    private bool IsBefore(int id, int other) => Reverse ? id < other : id > other;

    /// <summary>
    /// Near an end of the list Update brings in the next id: with 9 as first id and Reverse off, 12
    /// lies above, so the list rolls to 1 and 10 comes in.
    /// </summary>
    private void RollTowards(int id) => ScrollTo(IsBefore(id, GetFirstId()) ? 1 : 0);

    private void Place(IndexUpdate update)
    {
        int first = GetFirstId(), last = GetLastId();
        // A single id would make GetNormalizedPosition divide by zero. With first 10, last 4 and
        // current 6 it gives 1/3.
        ScrollTo(first == last || first == update.NearestIndexToSwap ? 1 : GetNormalizedPosition(first, last, update.CurrentIndex));
    }

    private void ScrollTo(float position)
    {
        if (ScrollRect.Vertical) ScrollRect.VerticalNormalizedPosition = Math.Clamp(position, 0, 1);
    }

    private IEnumerator Swap(IScrollListElement moving, IScrollListElement neighbour, IndexUpdate update)
    {
        ScrollRect.StopMovement();
        var (from, to) = (moving.GetTransfrom(), neighbour.GetTransfrom());
        var way = to.LocalPosition - from.LocalPosition;
        for (float time = 0; time < ANIM_TIME; time += Time.DeltaTime)
        {
            var part = TweenHelper.MoveTowards(Vector3.Zero, way, time / ANIM_TIME, TweenHelper.Ease.InOutElastic);
            (from.Pose, to.Pose) = (Shifted(part), Shifted(-part));
            yield return null;
        }
        (from.Pose, to.Pose) = (Pose.Rest, Pose.Rest);

        var node = currentVisible.Find(neighbour)!;
        // Read before the removal, while node.Next still shows whether the mover stood right
        // below.
        bool goesUp = currentVisible.First!.Value == neighbour || node.Next?.Value == moving;
        currentVisible.Remove(moving);
        if (goesUp) currentVisible.AddBefore(node, moving);
        else currentVisible.AddAfter(node, moving);
        from.SiblingIndex = to.SiblingIndex;
        moving.SetId(update.NearestIndexToSwap);
        neighbour.SetId(update.CurrentIndex);
        // Comes before both OnLoaded calls, so that data exchanged here is what the entries are
        // then filled from.
        OnSwapped?.Invoke(update.CurrentIndex, update.NearestIndexToSwap);
        OnLoaded?.Invoke(moving, update.NearestIndexToSwap, true);
        OnLoaded?.Invoke(neighbour, update.CurrentIndex, true);
    }

    private IEnumerator RollOn(IndexUpdate update)
    {
        float speed = AnimationVelocityModifier * (IsBefore(update.NearestIndexToSwap, update.CurrentIndex) ? 1 : -1);
        for (float time = 0; time < ANIM_TIME_SCROLL; time += Time.DeltaTime)
        {
            // The last step is cut to the time left: steady frames of 0.1 s count as 0.1, 0.1 and
            // 0.05, which at a speed of 1.15 makes a roll of 0.2875.
            ScrollTo(ScrollRect.VerticalNormalizedPosition + speed * Math.Min(Time.DeltaTime, ANIM_TIME_SCROLL - time));
            yield return null;
        }
    }

    private static Pose Shifted(Vector3 way) => new(1, new Vector2(way.X, way.Y));
}
