using System.Numerics;
using Noxa.Assets;

namespace Noxa.Ui;

/// <summary>Brings a popup in and takes it away. Its buttons work while it stands.</summary>
public sealed class PopupMotion : Component
{
    private const float VeilTime = 0.15f, PanelTime = 0.35f, Rise = 80, RibbonDelay = 0.1f, RibbonTime = 0.25f;
    private const float PartDelay = 0.04f, PartTime = 0.2f, LeaveTime = 0.18f;

    /// <summary>Fades in together with the veil.</summary>
    internal const string BackdropName = "Backdrop";

    private readonly List<PopupPart> parts = [];
    private CanvasGroup? group;
    private CanvasGroup? backdrop;
    private Image? veil;
    private PopupPanel? panel;
    private float time;

    /// <summary>Told once, when everything stands.</summary>
    public System.Action? OnShown;

    [NotCopied]
    public bool IsShown { get; private set; }

    [NotCopied]
    internal bool IsLeaving { get; private set; }

    /// <summary>Takes the popup away and destroys it. From now on it feels no pointer.</summary>
    /// <param name="isFollowed">Something comes next for which the screen stays dark.</param>
    public void Leave(bool isFollowed = false)
    {
        if (IsLeaving) return;
        (IsLeaving, time) = (true, 0);
        if (group.IsAlive()) group.BlocksRaycasts = false;
        if (isFollowed && veil.IsAlive()) LingeringVeil.Take(Transform, veil);
        SoundController.Say(Sounds.PopupOut);
    }

    protected override void Awake()
    {
        group = GetComponent<CanvasGroup>();
        panel = GetComponentInChildren<PopupPanel>(includeInactive: true);
        veil = SceneObject.Find("Veil")?.GetComponent<Image>();
        backdrop = SceneObject.Find(BackdropName)?.GetComponent<CanvasGroup>();
        if (panel.IsAlive()) FindParts(panel.Transform);
        Enter();
        SoundController.Say(Sounds.PopupIn);
    }

    /// <summary>Whatever takes it away, the popup below is seen again.</summary>
    protected override void OnDisable() => Cover(0);

    protected override void LateUpdate()
    {
        if (IsShown && !IsLeaving) return;
        time += Time.UnscaledDeltaTime;
        if (IsLeaving) GoAway();
        else Enter();
    }

    /// <summary>From 0 to 1, a little beyond, and back.</summary>
    private static float Spring(float part, float beyond)
    {
        const float Peak = 0.7f;
        part = Math.Clamp(part, 0, 1);
        return part < Peak ? (1 + beyond) * MathF.Sin(part / Peak * MathF.PI / 2) : 1 + beyond * (1 - (part - Peak) / (1 - Peak));
    }

    /// <summary>What stands below each other comes one after the other, through all columns.</summary>
    private void FindParts(Transform column)
    {
        for (int i = 0; i < column.ChildCount; i++)
        {
            if (column.GetChild(i) is not RectTransform { IsFree: false } child) continue;
            if (child.SceneObject.GetComponent<Stack>() is { IsColumn: true }) FindParts(child);
            else parts.Add(child.SceneObject.Add<PopupPart>());
        }
    }

    private void Enter()
    {
        float calmAlpha = Math.Min(1, time / VeilTime);
        // In calm all fades in as one.
        float ownAlpha = PressMotion.IsCalm ? 1 : calmAlpha;
        if (veil.IsAlive()) veil.Color = Palette.Veil.WithAlpha(Palette.Veil.A * ownAlpha);
        if (Transform.Parent is { } place) LingeringVeil.GiveWay(place, calmAlpha);
        Cover(calmAlpha);
        if (backdrop.IsAlive()) backdrop.Alpha = ownAlpha;
        float end = RibbonDelay + PartDelay * parts.Count(IsSeen) + PartTime;
        if (PressMotion.IsCalm)
        {
            if (group.IsAlive()) group.Alpha = calmAlpha;
            end = VeilTime;
        }
        else MoveIn();
        if (time < Math.Max(end, PanelTime)) return;

        IsShown = true;
        foreach (var part in parts)
            if (part.IsAlive()) part.SceneObject.Destroy(part);
        parts.Clear();
        OnShown?.Invoke();
    }

    private void MoveIn()
    {
        if (!panel.IsAlive()) return;
        float grown = Spring(time / PanelTime, beyond: 0.2f);
        SetPose(panel, new Pose(0.8f + 0.2f * grown, new Vector2(0, -Rise * (1 - Math.Min(1, grown)))));
        if (panel.Ribbon.IsAlive())
            SetPose(panel.Ribbon, new Pose(new Vector2(Spring((time - RibbonDelay) / RibbonTime, beyond: 0.04f), 1)));
        int turn = 0;
        foreach (var part in parts)
        {
            if (!IsSeen(part)) continue;
            float shown = (time - RibbonDelay - PartDelay * ++turn) / PartTime;
            part.Shown = Math.Clamp(2 * shown, 0, 1);
            SetPose(part, new Pose(0.8f + 0.2f * Spring(shown, beyond: 0.25f)));
        }
    }

    /// <summary>Nobody waits for parts that sleep: popups hold them for their other looks.</summary>
    private static bool IsSeen(PopupPart part) => part.IsAlive() && part.SceneObject.ActiveInHierarchy;

    /// <summary>The popup below fades while this one is there: two frames would show, and two veils.</summary>
    /// <param name="darkness">How far this one's veil has come.</param>
    private void Cover(float darkness)
    {
        if (Transform.Parent is not { } place || FindOther(place, 1) is not null) return;
        if (FindOther(place, -1) is { } below && below.group.IsAlive() && !below.backdrop.IsAlive())
            below.group.Alpha = LingeringVeil.Complement(darkness);
    }

    /// <param name="place">Where the popups are.</param>
    /// <param name="step">1 to look above this one, -1 below.</param>
    private PopupMotion? FindOther(Transform place, int step)
    {
        // A popup that is being destroyed stands nowhere any more.
        for (int i = Transform.SiblingIndex + step; i >= 0 && i < place.ChildCount; i += step)
            if (place.GetChild(i).SceneObject is { Active: true } other && other.GetComponent<PopupMotion>() is { IsLeaving: false } motion)
                return motion;
        return null;
    }

    private void GoAway()
    {
        float part = Math.Min(1, time / LeaveTime);
        if (group.IsAlive()) group.Alpha = Math.Min(group.Alpha, 1 - part);
        Cover(1 - part);
        if (panel.IsAlive() && !PressMotion.IsCalm) SetPose(panel, new Pose(1 - 0.1f * part));
        if (part >= 1) SceneObject.Destroy();
    }

    private static void SetPose(Component part, Pose pose) => ((RectTransform)part.Transform).Pose = pose;
}
