/*
 * Moves a popup through entering, shown and leaving on one clock, which Leave sets back to 0.
 * Awake gathers the parts and sets the first pose; LateUpdate then advances the clock and works
 * out each pose anew from it, until Enter marks the popup as shown or GoAway destroys it. While
 * PressMotion.IsCalm holds, the popup only fades and nothing is moved or scaled.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Ui;

/// <summary>Brings a popup in and takes it away. Its buttons work from the first frame on.</summary>
public sealed class PopupMotion : Component
{
    private const float VeilTime = 0.15f, PanelTime = 0.35f, Rise = 80, RibbonDelay = 0.1f, RibbonTime = 0.25f;
    private const float PartDelay = 0.04f, PartTime = 0.2f, LeaveTime = 0.18f;

    private CanvasGroup? group;
    private Image? veil;
    private PopupPanel? panel;
    private float time;
    private bool isLeaving;

    /// <summary>Told once, when everything stands.</summary>
    public System.Action? OnShown;

    [NotCopied]
    public bool IsShown { get; private set; }

    /// <summary>Takes the popup away and destroys it. From now on it feels no pointer.</summary>
    public void Leave()
    {
        // A second call would start the leaving over. If the popup is still coming in, that is cut
        // short and OnShown isn't told.
        if (isLeaving) return;
        (isLeaving, time) = (true, 0);
        if (group.IsAlive()) group.BlocksRaycasts = false;
        SoundController.Say(Sounds.PopupOut);
    }

    protected override void Awake()
    {
        group = GetComponent<CanvasGroup>();
        panel = GetComponentInChildren<PopupPanel>(includeInactive: true);
        veil = SceneObject.Find("Veil")?.GetComponent<Image>();
        // With the time still at 0 this only sets the starting pose, so the popup isn't seen
        // finished before the first LateUpdate.
        Enter();
        SoundController.Say(Sounds.PopupIn);
    }

    protected override void LateUpdate()
    {
        if (IsShown && !isLeaving) return;
        time += Time.UnscaledDeltaTime;
        if (isLeaving) GoAway();
        else Enter();
    }

    private static void SetPose(Transform? part, Pose pose)
    {
        if (part is RectTransform rect) rect.Pose = pose;
    }

    /// <summary>From 0 to 1, a little beyond, and back.</summary>
    private static float Spring(float part, float beyond)
    {
        // Something whose turn hasn't come has a negative part and is held at 0.
        part = Math.Clamp(part, 0, 1);
        const float Peak = 0.7f;
        // With 0.2 beyond, the value is about 0.85 at 0.35, 1.2 at the peak, 1.1 at 0.85 and 1 at
        // the end.
        return part < Peak ? (1 + beyond) * MathF.Sin(part / Peak * MathF.PI / 2) : 1 + beyond * (1 - (part - Peak) / (1 - Peak));
    }

    private void Enter()
    {
        if (veil.IsAlive()) veil.Color = Palette.Veil.WithAlpha(Palette.Veil.A * Math.Min(1, time / VeilTime));
        if (group.IsAlive() && PressMotion.IsCalm) group.Alpha = Math.Min(1, time / VeilTime);
        float end = PanelTime;
        if (panel.IsAlive() && !PressMotion.IsCalm)
        {
            float grown = Spring(time / PanelTime, 0.2f);
            // The scale runs from 0.8 over 1.04 to 1, while the cap on the growth keeps the panel
            // from rising past its place.
            SetPose(panel.Transform, new Pose(0.8f + 0.2f * grown, new Vector2(0, -Rise * (1 - Math.Min(1, grown)))));
            if (panel.Ribbon.IsAlive()) SetPose(panel.Ribbon.Transform, new Pose(new Vector2(Spring((time - RibbonDelay) / RibbonTime, 0.04f), 1)));
            end = Math.Max(end, EnterParts(panel.Transform));
        }
        if (time < end) return;
        IsShown = true;
        OnShown?.Invoke();
    }

    /// <summary>The panel's content follows the ribbon, one part after the other; answers when the last one stands.</summary>
    private float EnterParts(Transform content)
    {
        float start = RibbonDelay;
        for (int i = 0; i < content.ChildCount; i++)
        {
            // Free children keep their pose and don't delay the others.
            if (content.GetChild(i) is not RectTransform { IsFree: false } part) continue;
            start += PartDelay;
            SetPose(part, new Pose(Spring((time - start) / PartTime, 0.05f)));
        }
        // Three parts stand at 0.1 + 3 * 0.04 + 0.2 = 0.42 seconds, a single one at 0.34. That is
        // before the panel's own 0.35, so the caller takes the later time.
        return start + PartTime;
    }

    private void GoAway()
    {
        float part = Math.Min(1, time / LeaveTime);
        if (group.IsAlive()) group.Alpha = 1 - part;
        if (panel.IsAlive() && !PressMotion.IsCalm) SetPose(panel.Transform, new Pose(1 - 0.1f * part));
        if (part >= 1) SceneObject.Destroy();
    }
}
