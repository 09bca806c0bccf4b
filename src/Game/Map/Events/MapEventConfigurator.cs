/*
 * Runs one event box on the map, from its look to its click. The owner writes the public fields at
 * any time; Start and each Update compare them with what was last shown and touch the scene only
 * where something differs. RunAction queues the event's action, and UIClick separately tells the
 * tutorial, if there is one.
 */
using Noxa.Backend.Events;
using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The box of an event on the map. Its owner sets the flags; the box follows them by itself.</summary>
public sealed class MapEventConfigurator : Component
{
    /// <summary>
    /// Frames count from 1, so the initial 0 in shownFrame matches none of them and the first pass
    /// sets a frame.
    /// </summary>
    private const int CountdownFrame = 1, ProgressFrame = 2, PlainFrame = 3, BarFrame = 4;

    public PopupFrameCustomizer Frames = null!;
    public GameBoardTutorialController? TutorialController;

    // What stands below the icon: the first of these that is set, or the plain text.
    public bool ShowCountdown = true;
    public bool ShowProgress;
    public bool ShowProgressBar;

    public bool IsHighlighted;
    public SceneObject? IconSlot;
    public Image? BottomImage;
    public Sprite? SpriteActive;
    public Sprite? SpriteNormal;

    /// <summary>Shown while it is highlighted.</summary>
    public SceneObject? Ribbon;

    /// <summary>What a click starts.</summary>
    public FlowAction? Action;

    public LocalizedText? PlainText;
    public Text? ProgressText;
    public Slider? ProgressBar;
    public Event? EventData;

    /// <summary>
    /// Null until the first pass, so that an unhighlighted box also gets its ribbon hidden and its
    /// normal sprite set.
    /// </summary>
    private bool? shownHighlight;
    private int shownFrame;

    private int Frame => ShowCountdown ? CountdownFrame : ShowProgress ? ProgressFrame : ShowProgressBar ? BarFrame : PlainFrame;

    public void UpdateFrame()
    {
        Frames.Current = shownFrame = Frame;
        Frames.UpdateVisibility();
    }

    public void UpdateIcon(Template? icon)
    {
        // A null icon leaves the present one in place instead of emptying the slot.
        if (!IconSlot.IsAlive() || icon is null) return;
        SceneObjectUtil.DestroyAllChildren(IconSlot.Transform);
        icon.Instantiate(IconSlot.Transform);
    }

    public void RunAction()
    {
        if (Action is null) return;
        // The action belongs to the shared button table. Writing the promotion's addresses and
        // amount into it directly would leave them there for later clicks, so only a copy is
        // filled in and queued.
        var action = DataAsset.Copy(Action);
        if (action is MobilePromo popup && EventData is MobilePromoEvent promotion)
            (popup.AppleUrl, popup.GoogleUrl, popup.Amount) = (promotion.AppleUrl ?? "", promotion.GoogleUrl ?? "", promotion.Amount);
        this.Queue(action);
    }

    public void UIClick()
    {
        if (!TutorialController.IsAlive()) return;
        TutorialController.OnUIButtonClicked();
        TutorialController.OnSpecialEventButtonClicked();
    }

    protected override void Start() => FollowFlags();

    protected override void Update()
    {
        FollowFlags();
        if (TutorialController.IsAlive()) TutorialController.UpdateState();
    }

    private void FollowFlags()
    {
        if (shownFrame != Frame) UpdateFrame();
        if (shownHighlight == IsHighlighted) return;
        shownHighlight = IsHighlighted;
        if (Ribbon.IsAlive()) Ribbon.Active = IsHighlighted;
        if (BottomImage.IsAlive()) BottomImage.Sprite = IsHighlighted ? SpriteActive : SpriteNormal;
    }
}
