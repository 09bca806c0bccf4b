using Noxa.Design;

namespace Noxa;

/// <summary>
/// Shows the player's lives, and beside them a clock: how long lives are unlimited, or how long it takes to the next one. With all lives
/// there, it says so.
/// </summary>
public sealed class LifeCounter : MapHudCounter
{
    private const int OrdinaryTick = 2;

    /// <summary>The clock.</summary>
    public LocalizedText LocalizedText = null!;

    public TranslationKey LivesFullKey = new("map.full_lives");

    /// <summary>Explains the clock: its first frame the next life, its second unlimited lives.</summary>
    public TooltipMultiController? Tooltips;

    public TooltipContentTimerConfigurator? TimerTooltip;

    /// <summary>Shown in place of the number while lives are unlimited.</summary>
    public SceneObject Infinite = null!;

    private readonly ImmortalityModifiedValue ImmortalityModValue = new();
    private readonly LifeRegenerationModifiedValue RegenModValue = new();
    private AnimIntValue ImmortalityValue;
    private Text? clock;

    /// <summary>The seconds that the clock shows; none while it says that all lives are there.</summary>
    private int? shownSeconds;

    public bool IsImmortal() => Player.instance is { IsImmortal: true } && ImmortalityModValue.GetTargetValue() > 0;

    public static bool IsRegen() => Player.instance is { NextLifeRegenerationInSeconds: > 0 };

    public int GetImmortalityTimeLeft() => ImmortalityValue.Actual;

    protected override void Awake()
    {
        (ElementType, ModValue) = (MapUiController.HudElementType.Life, new LifeModifiedValue());
        clock = LocalizedText.GetComponent<Text>();
        if (TimerTooltip.IsAlive()) TimerTooltip.OnGetTime = GetImmortalityTimeLeft;
    }

    protected override void OnEnable()
    {
        Player.OnUpdated += UpdateText;
        shownSeconds = -1;
        ImmortalityModValue.UpdateModifiers(ElementType);
        MapUiController.OnModifiersUpdated += OnAdditionalModifiersChanged;
        ImmortalityValue.OnValueChange += OnValueUpdate;
        ImmortalityValue.OnFinish += EndCurrentAnim;
        base.OnEnable();
        ImmortalityValue.SetActualFromTarget();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Player.OnUpdated -= UpdateText;
        MapUiController.OnModifiersUpdated -= OnAdditionalModifiersChanged;
        ImmortalityValue.OnValueChange -= OnValueUpdate;
        ImmortalityValue.OnFinish -= EndCurrentAnim;
    }

    protected override void Update()
    {
        Infinite.Active = IsImmortal();
        if (CurrentAnimation is not null) return;
        if (IsImmortal() || IsRegen()) UpdateValues();
        UpdateText();
        ExplainClock();
    }

    protected override void UpdateText()
    {
        UpdateClock();
        UpdateTargetValue();
        RunChangeTextAnimation();
        ValueToTextField(AnimValue.Actual);
    }

    protected override void OnModifiersChanged()
    {
        base.OnModifiersChanged();
        if (AnimValue.Diff >= 0) return;
        // What is held back was never there for the player.
        EndCurrentAnim();
        SetTextInstant();
    }

    /// <summary>Lives that come in while none can be lost are counted unseen.</summary>
    protected override void ValueToTextField(int value)
    {
        if (!IsImmortal()) base.ValueToTextField(value);
        else if (Text.IsAlive()) (AnimValue.Actual, Text.Value, ShownValue) = (Math.Max(value, 0), "", null);
    }

    protected override void UpdateTargetValue()
    {
        ImmortalityValue.UpdateTarget(ImmortalityModValue);
        base.UpdateTargetValue();
    }

    /// <summary>A reward that is held back was never seen to arrive, so nobody sees it go either.</summary>
    private void OnAdditionalModifiersChanged()
    {
        ImmortalityModValue.UpdateModifiers(ElementType);
        ImmortalityValue.UpdateTarget(ImmortalityModValue);
        if (ImmortalityValue.Diff < 0) ImmortalityValue.SetActualFromTarget();
    }

    private void UpdateValues()
    {
        if (CurrentAnimation is not null) return;
        if (IsImmortal()) UpdateClockValue(ref ImmortalityValue);
        else if (!IsRegen()) RunChangeTextAnimation();
    }

    /// <summary>The clock's own tick shows at once; more immortality counts up.</summary>
    private void UpdateClockValue(ref AnimIntValue value)
    {
        if (value.Diff == 0) return;
        if (Math.Abs(value.Diff) < OrdinaryTick) value.SetActualFromTarget();
        else Animate(value.UpdateInTime(AnimIntValue.UPDATE_TOTAL_TIME));
    }

    private void OnValueUpdate(int value)
    {
        if (IsImmortal()) ImmortalityValue.Actual = value;
        UpdateText();
    }

    private void ExplainClock()
    {
        int frame = IsImmortal() ? 2 : 1;
        if (!Tooltips.IsAlive() || Tooltips.CurrentFrame == frame) return;
        Tooltips.CurrentFrame = frame;
        Tooltips.UpdateVisibility();
    }

    private void UpdateClock()
    {
        int? seconds = IsImmortal() ? ImmortalityValue.Actual
            : IsRegen() ? RegenModValue.GetTargetValue()
            : Player.instance is { } player && player.Lives >= player.MaxLives ? null
            : 0;
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        LocalizedText.NeedsTranslation = seconds is null;
        if (seconds is { } left)
        {
            if (clock.IsAlive()) clock.Value = RegenModValue.StringFromValue(left);
            return;
        }
        LocalizedText.Key = LivesFullKey;
        LocalizedText.UpdateText();
    }
}
