/*
 * Waits for a delay and then animates the pieces of a proposed move, or a booster with an arrow
 * towards its neighbour. SetSuggestion clears the old proposal, keeps the ids and starts the
 * ShowSuggestion routine, which hands the pieces to Propose. ClearSuggestion needs those same ids
 * to switch the animations off, so the list stays until then.
 */
using System.Collections;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Proposes a move to a player who thinks for long.</summary>
public sealed partial class GameBoardElements
{
    private const string SuggestedMove = "SuggestedMove";
    /// <summary>
    /// Pieces inside a cage move along with it and aren't counted.
    /// </summary>
    private const int MostAnimatedPieces = 3;

    /// <summary>Points at a proposed booster; may be absent.</summary>
    public InGameTutorialArrow? TutorialArrow;

    private List<int>? Suggestion;
    private Routine? SuggestionRoutine;

    public List<int>? GetSuggestion() => Suggestion;

    /// <param name="ids">The elements of the move.</param>
    /// <param name="delaySeconds">How long the player may think.</param>
    /// <param name="boosters">A booster and the piece beside it.</param>
    public void SetSuggestion(List<int> ids, float delaySeconds, bool boosters)
    {
        ClearSuggestion();
        // The board uses its list again.
        Suggestion = [.. ids];
        SuggestionRoutine = StartRoutine(ShowSuggestion(delaySeconds, boosters));
    }

    public void ClearSuggestion()
    {
        if (TutorialArrow.IsAlive()) TutorialArrow.Hide();
        foreach (int id in Suggestion ?? [])
        {
            if (GetPillowForId(id) is not { } pillow) continue;
            AnimatorOf(pillow)?.SetBool(SuggestedMove, false);
            if (GetCage(pillow)?.ElementInCage is { } inner && inner.IsAlive())
                AnimatorOf(inner.SceneObject)?.SetBool(SuggestedMove, false);
        }
        // Dropped only after the loop above has read it.
        Suggestion = null;
        // Stops a proposal that is still waiting, so it doesn't show up late.
        SuggestionRoutine?.Stop();
        SuggestionRoutine = null;
    }

    private IEnumerator ShowSuggestion(float delaySeconds, bool boosters)
    {
        yield return Wait.Seconds(delaySeconds);
        if (Suggestion is not { } ids) yield break;
        if (delaySeconds > 0 && ids.Count > 0) SoundController.Say(Assets.Sounds.Hint);
        if (boosters)
        {
            ShowBoosterSuggestion(ids);
            yield break;
        }
        int animated = 0;
        foreach (int id in ids)
        {
            // A missing piece ends the proposal, while one that can't be roused is merely passed
            // over.
            if (GetPillowForId(id) is not { } pillow) yield break;
            if (!Propose(pillow)) continue;
            pillow.Transform.LocalPosition = pillow.Transform.LocalPosition with { Z = GetZInFrontOfMask() };
            // Of five pieces that can all be roused, the first three are animated and the last two
            // stay still.
            if (++animated == MostAnimatedPieces) yield break;
        }
    }

    private bool Propose(SceneObject pillow)
    {
        if (Rouse(pillow) is not { } animator) return false;
        // Without the parameter nothing is played, but the piece still counts as proposed and is
        // lifted before the mask.
        if (!AnimatorExtension.HasParameter(animator, SuggestedMove)) return true;
        animator.Play("Suggested");
        animator.SetBool(SuggestedMove, true);
        // Who wears or sits in something leaps with it.
        if (GetCage(pillow)?.ElementInCage is { } inner) Propose(inner.SceneObject);
        return true;
    }

    private void ShowBoosterSuggestion(List<int> ids)
    {
        if (ids.Count != 2 || GetElementView(ids[0]) is not { } first || GetElementView(ids[1]) is not { } second) return;
        // The ids may come in either order; if the first isn't a booster, the second is taken for
        // it.
        var (booster, other) = first.BaseElement is IOnBoardBooster ? (first, second) : (second, first);
        if (!Propose(booster.SceneObject) || !TutorialArrow.IsAlive()) return;
        var (from, to) = (booster.Transform.Position, other.Transform.Position);
        // The longer axis decides, and a tie goes sideways: from (1, 1) to (1, 2) is Up, to (2, 2)
        // is Right.
        var direction = Math.Abs(to.Y - from.Y) > Math.Abs(to.X - from.X)
            ? to.Y > from.Y ? InGameTutorialArrow.Direction.Up : InGameTutorialArrow.Direction.Down
            : to.X > from.X ? InGameTutorialArrow.Direction.Right : InGameTutorialArrow.Direction.Left;
        TutorialArrow.Active(direction, from);
    }
}
