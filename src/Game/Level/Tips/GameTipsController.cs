/*
 * Leads a tip from resting pointer to running scene. ShowOn is called for the element under the
 * pointer: resting sets the QuestionMark state, in which Linger brings first the mark and then the
 * words, while a tap goes to Open. Open places the scene that SceneOf picks and starts PlayScene,
 * which repeats as long as State is ElementTip. ShowTileTip opens a scene without these checks.
 * Clear is the common way back and resets state, copies, timers and scale together.
 */
using System.Collections;
using System.Numerics;
using Noxa.Design;
using Noxa.Switcher.View;

namespace Noxa.Switcher;

/// <summary>
/// Explains what a special element does: a question mark appears while the pointer rests on it, a tap opens a small scene in which copies
/// of the element act out its rule.
/// </summary>
public sealed partial class GameTipsController : Component, IStepBack
{
    /// <summary>Say in words that a tap helps, and darken all but the element.</summary>
    public ToggleableTooltipController[] TooltipControllers = [];

    public GameBoardElementTemplateMap Elements = new();

    /// <summary>The window in the veil for one cell.</summary>
    public Vector2 ElementMaskSize = new(BoardSpace.CellWidth, BoardSpace.CellHeight);

    public Puppet TipQuestionMark = null!;
    public Puppet TipWipingElementsSmall = null!;
    public Puppet TipWipingElementsBig = null!;
    public Puppet TipGoldTileElementsSmall = null!;
    public Puppet TipGoldTileElements2x1 = null!;
    public Puppet TipGoldTileElements1x2 = null!;
    public Puppet TipGoldTileElements2x2 = null!;
    public Puppet TipGoldTileElementsRising = null!;
    public Puppet TipGoldTileElementsSinking = null!;
    public Puppet TipCollectingElementsSmall = null!;
    public Puppet TipCollectingElementsBig = null!;
    public Puppet TipTiles = null!;
    public Puppet TipOverlayElements = null!;
    public Puppet TipFallingElements = null!;

    private const float DELAY_QUESTION_MARK = 0.5f;
    /// <summary>
    /// Counted in seconds from the start of the rest, not from the moment the question mark
    /// appears.
    /// </summary>
    private const float DELAY_TOOLTIP = 5;

    /// <summary>What the copy does begins so long before its scene ends.</summary>
    private const float BeforeEnd = 0.5f;

    private const float Gap = 0.5f;
    private const float TapRadius = 20;
    private const float GrowSeconds = 0.18f;

    /// <summary>
    /// Compared by reference in ShowOn, to notice that the pointer has moved on to another element.
    /// </summary>
    private SceneObject? CurrentElement;
    private Routine? ActivationRoutine;
    /// <summary>
    /// Set by a press and withdrawn by Clear, except when ShowOn merely changes to another element.
    /// </summary>
    private bool CanShowTip;
    private bool TooltipsToggled;
    private Vector2 pressedAt;
    private int openedIn;
    /// <summary>
    /// Share of the opening growth, from 0 to 1; Update carries it on until it reaches 1.
    /// </summary>
    private float grown;
    private float TooltipTime;

    /// <summary>
    /// QuestionMark begins as soon as the rest is accepted, before the mark itself can be seen.
    /// </summary>
    public enum TipState
    {
        Clear = 0,
        QuestionMark = 1,
        ElementTip = 2,
    }

    [NotCopied]
    public TipState State { get; private set; }

    [NotCopied]
    public Vector3 ElementsOffset { get; private set; }

    /// <summary>A resting pointer is no question where there is none.</summary>
    private static bool HasPointer => Machine.Application.Platform is PlatformKind.Web or PlatformKind.Standalone;

    /// <summary>A quick tap is pressed and released in one frame: it must not close what it has opened.</summary>
    private bool CanDismissTip => State == TipState.ElementTip && Time.FrameCount > openedIn;

    /// <summary>Who only passes by has no question.</summary>
    private GameBoardIdleDetector Rest => field ??= new(DELAY_QUESTION_MARK) { Callback = ShowQuestionMark };

    /// <summary>
    /// Gathered on first use and kept, so the scene fields must be filled before the first Clear;
    /// later changes to them go unnoticed here.
    /// </summary>
    private Puppet[] Armatures => field ??=
    [
        TipQuestionMark, TipWipingElementsSmall, TipWipingElementsBig, TipGoldTileElementsSmall, TipGoldTileElements2x1,
        TipGoldTileElements1x2, TipGoldTileElements2x2, TipGoldTileElementsRising, TipGoldTileElementsSinking,
        TipCollectingElementsSmall, TipCollectingElementsBig, TipTiles, TipOverlayElements, TipFallingElements,
    ];

    /// <summary>
    /// Added to an element's local position when GetOffset decides on which side there is room; it
    /// does not move the scene itself.
    /// </summary>
    public void SetElementsOffset(Vector3 offset) => ElementsOffset = offset;

    /// <summary>No tip was asked for by a tap.</summary>
    public bool AutoTipEnabled() => State != TipState.ElementTip;

    public bool IsQuestionMarkState() => State == TipState.QuestionMark;

    /// <param name="boardElement">What the pointer is on.</param>
    /// <param name="auto">It only rests there; else it has tapped.</param>
    public void ShowOn(SceneObject boardElement, Element element, bool auto)
    {
        // The press is kept because Update may already have noted the very tap that leads here;
        // dropping it would swallow a tap on a new element.
        if (!ReferenceEquals(boardElement, CurrentElement)) Clear(keepsPress: true);
        CurrentElement = boardElement;
        // Linger adds one frame's time per call, so a resting pointer has to be reported once each
        // frame.
        if (auto && State == TipState.QuestionMark)
        {
            Linger();
            return;
        }
        // Resting counts where there is a real pointer, or after a press. A tap needs both a noted
        // press and IsQuestion.
        if (auto ? !HasPointer && !CanShowTip : !CanShowTip || !IsQuestion(element)) return;
        if (TipKinds.Of(element) is not { } kind) return;
        Transform.Position = boardElement.Transform.Position with { Z = Transform.Position.Z };
        foreach (var tooltip in TooltipControllers) tooltip.SetTooltipPosition(boardElement.Transform.Position + TooltipRise);
        if (auto) State = TipState.QuestionMark;
        else Open(element, kind, boardElement.Transform);
    }

    /// <summary>Shows a floor under a match. No tap asks for it: floors are explained like anything else that is matched or hit.</summary>
    public void ShowTileTip(SceneObject tile, Element element)
    {
        // Drops the press too, so the one that led to the match cannot open another tip
        // afterwards.
        Clear();
        CurrentElement = tile;
        Open(element, TipKind.Tile, tile.Transform);
    }

    public void Clear() => Clear(keepsPress: false);

    /// <summary>
    /// True only if a tip was open and has been closed, so the caller knows whether the step back
    /// was used up.
    /// </summary>
    public bool StepBack()
    {
        if (State != TipState.ElementTip) return false;
        Clear();
        return true;
    }

    public void ClearTimers()
    {
        Rest.Reset();
        TooltipTime = 0;
    }

    protected override void OnEnable() => Clear();

    protected override void Update()
    {
        if (State == TipState.ElementTip && grown < 1) Grow(grown + Time.DeltaTime / GrowSeconds);
        if (!Input.GetMouseButtonDown(0)) return;
        // Set before the dismissal below on purpose: if this press closes a tip, Clear withdraws
        // it again, and the same tap cannot open the next one.
        CanShowTip = true;
        pressedAt = Input.mousePosition;
        if (CanDismissTip) Clear();
    }

    /// <summary>A drag is none, and neither is the first tap of a swap unless the player has hesitated.</summary>
    private bool IsQuestion(Element element) =>
        Vector2.Distance(Input.mousePosition, pressedAt) < TapRadius && (State == TipState.QuestionMark || !Element.CanSwap(element));

    private void Clear(bool keepsPress)
    {
        foreach (var armature in Armatures) armature.SceneObject.Active = false;
        CurrentElement = null;
        ToggleTooltips(false);
        foreach (var tooltip in TooltipControllers) tooltip.ToggleBackground(false);
        State = TipState.Clear;
        // Can only withdraw a press, not invent one: with keepsPress the old value stays, without
        // it the result is false.
        CanShowTip &= keepsPress;
        RemoveCopies();
        // Back to full size, in case the tip is closed while still growing.
        Grow(1);
        // The changed State would end PlayScene only at its next check, after its wait; stopping
        // it keeps it from touching copies that are gone.
        ActivationRoutine?.Stop();
        ActivationRoutine = null;
        ClearTimers();
    }

    private void ToggleTooltips(bool flag)
    {
        TooltipsToggled = flag;
        foreach (var tooltip in TooltipControllers) tooltip.ToggleTooltip(flag);
    }

    /// <summary>First a question mark, much later words.</summary>
    private void Linger()
    {
        // Once the mark is visible the detector gets no more time, so its callback does not come
        // again during this rest.
        if (!TipQuestionMark.SceneObject.Active) Rest.Update(Input.mousePosition, Time.DeltaTime);
        if (!TooltipsToggled && (TooltipTime += Time.DeltaTime) >= DELAY_TOOLTIP) ToggleTooltips(true);
    }

    private void ShowQuestionMark()
    {
        TipQuestionMark.SceneObject.Active = true;
        TipQuestionMark.Play("active", 1);
    }

    private void Open(Element element, TipKind kind, Transform place)
    {
        (State, openedIn) = (TipState.ElementTip, Time.FrameCount);
        // Mark and words belong to the resting stage; both are put away before the scene takes
        // their place.
        ClearTimers();
        TipQuestionMark.SceneObject.Active = false;
        ToggleTooltips(false);
        var size = SizeOf(element);
        foreach (var tooltip in TooltipControllers)
        {
            tooltip.ToggleBackground(true);
            // The window grows with the element: one of 2x1 cells gets twice the width of
            // ElementMaskSize.
            tooltip.SetupBackground(place.Position, size * ElementMaskSize);
        }
        var armature = SceneOf(kind, element);
        armature.SceneObject.Active = true;
        // The offset is reckoned in the space of the element's parent and then turned into world
        // space. The controller's own Z is kept, so its depth does not change with the element.
        Transform.Position = place.Parent!.TransformPoint(GetOffset(place.LocalPosition, size, armature)) with { Z = Transform.Position.Z };
        // State must already be ElementTip here, for PlayScene runs its loop only in that state.
        ActivationRoutine = StartRoutine(PlayScene(element, kind, armature));
        // When PressMotion is calm the growth is left out and the scene stands at full size at
        // once.
        if (!PressMotion.IsCalm) Grow(0);
    }

    /// <summary>
    /// Shares above 1 are cut off. 0 gives scale 0.5, 0.5 gives about 0.94 and 1 gives 1, so the
    /// growth slows towards its end.
    /// </summary>
    private void Grow(float share)
    {
        grown = Math.Min(1, share);
        float scale = float.Lerp(0.5f, 1, TweenHelper.EaseOutCubic(grown));
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }

    /// <summary>Beside the element, wherever the board leaves room.</summary>
    private Vector3 GetOffset(Vector3 element, Vector2 cells, Puppet armature)
    {
        var half = armature.Bounds.Size / 2;
        // Near the left or right edge the scene is pushed inwards. With no offset and a half width
        // of 1.5, an element at −2 puts it at −0.5 and one at 2 puts it at 0; between −1 and 1 it
        // stays centred.
        float x = (element.X + ElementsOffset.X) switch
        {
            < -1 => element.X + half.X,
            > 1 => element.X - half.X - Gap,
            _ => element.X,
        };
        // Half the scene, a gap, and half a cell more for each further row the element covers. A
        // scene of height 2 beside one cell stands 1.5 away: below an element in the upper half,
        // above one in the lower.
        float away = half.Y + Gap + (cells.Y - 1) * BoardSpace.CellHeight / 2;
        return new Vector3(x, element.Y + ElementsOffset.Y >= 0 ? element.Y - away : element.Y + away, element.Z);
    }

    private IEnumerator PlayScene(Element element, TipKind kind, Puppet armature)
    {
        var actor = Cast(element, kind, armature);
        while (State == TipState.ElementTip)
        {
            var scene = armature.Play("active", 1);
            // Stops half a second before the end so the copy acts while the drawing finishes: a
            // scene of 2 s waits 1.5 s. Scenes shorter than that do not wait at all.
            yield return Wait.Seconds(Math.Max(0, scene.Duration - BeforeEnd));
            // Covers both an actor that could not be made and one destroyed meanwhile; the drawing
            // then repeats without it.
            if (!actor.IsAlive())
            {
                yield return Wait.Seconds(2 * BeforeEnd);
            }
            else if (kind is not (TipKind.Wiping or TipKind.Gold) || actor is IExtendedTipElementView)
            {
                yield return Demonstrate(actor, kind);
            }
            else
            {
                // Made anew for each round around the same copy, so a copy that outlasts one hit
                // is hit again in the next round.
                var act = new TipActor(actor, kind == TipKind.Gold, CellIn(armature))
                {
                    Show = (place, type, color) => Attach(armature, place, type, color, isMain: false),
                };
                yield return act.TakeHit();
                yield return Wait.Seconds(2 * BeforeEnd);
                if (!act.IsOver) continue;
                // Only a finished actor is replaced. The old copies must go first, or the new ones
                // would join them in the same places.
                RemoveCopies();
                actor = Cast(element, kind, armature);
            }
        }
    }

    private static IEnumerator Demonstrate(ElementView actor, TipKind kind)
    {
        bool isWiping = kind == TipKind.Wiping, isGold = kind == TipKind.Gold;
        actor.ActivateByTip();
        (actor as IExtendedTipElementView)?.ActivateByTip(isWiping, isGold);
        // Gives the view one second to show its act; the reset after it readies the same copy for
        // the next round.
        yield return Wait.Seconds(2 * BeforeEnd);
        actor.ResetActivationByTip();
        (actor as IExtendedTipElementView)?.ResetActivationByTip(isWiping, isGold);
    }
}
