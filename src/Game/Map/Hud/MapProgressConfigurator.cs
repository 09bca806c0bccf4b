using System.Collections;
using System.Numerics;
using Noxa.Animation;
using Noxa.Assets;

namespace Noxa;

/// <summary>
/// Shows how many levels are left until a feature opens. Each won level sends it a feather, and tutorials may move it on.
/// </summary>
public sealed class MapProgressConfigurator : Component
{
    private const float FlightTime = 0.4f, FadeTime = 0.5f;

    [PerRun] private static bool wasInitialized;

    public SceneObject MainObject = null!;
    public Slider ProgressBar = null!;
    public Text Counter = null!;

    /// <summary>Feathers land on it.</summary>
    public PuppetGraphic CollectableItem = null!;

    public Image EventImage = null!;
    public LocalizedText Description = null!;

    /// <summary>What flies for a feature that brings nothing of its own.</summary>
    public Template Feather = null!;

    private ProgressContainer? CurrentContainer;

    [field: PerRun]
    public static MapProgressConfigurator? Instance { get; private set; }

    /// <summary>A feather is under way.</summary>
    public bool IsBusy { get; private set; }

    private static int CurrentLevel => PlayerProgress.instance?.CurrentLevel.ToInt() ?? 0;

    private bool HideWhenCompleted => CurrentContainer is { HideWhenCompleted: true } feature && feature.UnlockFeatureLevel < CurrentLevel;

    private static bool IsOnEnd => MapProgressState.Instance?.IsOnEnd == true;

    /// <summary>The step of a level that was just won is still to be shown.</summary>
    private static bool IsStepDue => wasInitialized && MapController.PlayerPreviousLevel.ToInt() == CurrentLevel - 1 && !IsOnEnd;

    /// <summary>Shows the step to the level that the player has just reached.</summary>
    /// <param name="startPosition">Where in the world the feather rises.</param>
    /// <param name="withFeathers">Without, only the bar fills.</param>
    public void TriggerUpdate(Vector3 startPosition, bool withFeathers)
    {
        if (CurrentContainer is not { } feature || MapProgressState.Instance?.Get() != feature) return;
        MainObject.Active = true;
        var taught = (Start: feature.TutorialValue, End: feature.TutorialEndValue);
        int done = CurrentLevel - feature.OffsetLevel - 1;
        var step = feature.HasTutorial() && withFeathers ? taught : (Start: done - 1, End: done);
        if (CurrentLevel == feature.TutorialLevel)
        {
            // The tutorial keeps the step for its own moment.
            if (step.Start < 0 || feature.HasCustomProgressAnimation && withFeathers && feature.HasTutorial()) return;
            if (feature.HasCustomProgressAnimation && !withFeathers) step = taught;
        }
        // The level that leads onto the way is no step of it.
        if (step.End <= 0) return;
        if (IsOnEnd) step.Start = step.End;
        if (withFeathers) StartRoutine(SendFeather(feature.Template ?? Feather, startPosition, step.Start, step.End));
        else StartRoutine(Fill(step.Start, step.End));
    }

    public void OnClick()
    {
        if (CurrentContainer is null) return;
        GetComponent<ActionHandler>()!.QueueAction(CurrentContainer.OnPressed ?? StateFlow.ActionTemplates.ShowProgressInfo);
    }

    protected override void OnEnable() => Instance = this;

    protected override void OnDisable()
    {
        IsBusy = false;
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    protected override void Start()
    {
        CurrentContainer = MapProgressState.Instance?.Get();
        MainObject.Active = CurrentContainer is not null && (!HideWhenCompleted || IsStepDue);
        if (CurrentContainer is { } feature)
        {
            Description.Say(feature.DescriptionKey?.Key);
            EventImage.Sprite = feature.EventImage;
            EventImage.Enabled = feature.EventImage is not null;
            ProgressBar.MaxValue = feature.UnlockFeatureLevel - feature.OffsetLevel;
            int value = Math.Max(0, FindFirstValue(feature) - feature.OffsetLevel);
            ProgressBar.Value = value;
            UpdateCounter(value);
        }
        wasInitialized = true;
    }

    private int FindFirstValue(ProgressContainer feature)
    {
        if (feature.HasTutorial()) return wasInitialized ? feature.TutorialValue : feature.TutorialInitValue;
        return CurrentLevel - (IsStepDue ? 2 : 1);
    }

    private void UpdateCounter(int value) => Counter.Value = $"{value}/{(int)ProgressBar.MaxValue}";

    private IEnumerator SendFeather(Template template, Vector3 origin, int start, int end)
    {
        IsBusy = true;
        var feather = template.Instantiate(CollectableItem.Transform.Parent);
        var place = feather.Transform;
        place.Position = origin with { Z = place.Position.Z };
        yield return feather.GetComponent<ProgressAnimatedObject>()?.Play();
        SoundController.Say(Sounds.RewardFly);
        yield return new Pace().Fly(place, CollectableItem.Transform, FlightTime);
        SoundController.Say(Sounds.FeatherLands);
        feather.Destroy();
        StartRoutine(Fill(start, end));
        yield return Wait.Seconds(CollectableItem.Puppet.Play("spawn").Duration);
        IsBusy = false;
    }

    private IEnumerator Fill(int start, int end)
    {
        ProgressBar.Value = start;
        yield return MapGain.Fill(ProgressBar, end, () => UpdateCounter(end));
        if (HideWhenCompleted && end >= ProgressBar.MaxValue) Fader.Assign(MainObject).Out(FadeTime).StartAnimation();
    }
}
