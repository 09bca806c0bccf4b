using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa;

/// <summary>
/// The sign of a loading scene. It comes only when the wait grows long: short ones must not flicker. Popups that lie above need no sign,
/// and leave the screen dark for it.
/// </summary>
public sealed class LateSign : Component
{
    /// <summary>More than the second that an ad gets to close.</summary>
    private const float PatienceSeconds = 1.2f;

    private const float FadeSeconds = 0.15f;

    public SceneObject? Sign;
    public Image Veil = null!;

    private float waited, darkness;
    private bool wasCovered;

    /// <summary>Keeps the screen dark for the popup that comes next.</summary>
    internal void HandOver()
    {
        if (darkness > 0) LingeringVeil.Take(Transform, Veil);
    }

    /// <summary>A popup that comes to lie above takes its share of the darkness.</summary>
    internal void GiveWay(float given)
    {
        if (darkness <= 0) return;
        Veil.Color = Palette.Veil.WithAlpha(Palette.Veil.A * LingeringVeil.Complement(given));
        if (given >= 1) darkness = 0;
    }

    protected override void Update()
    {
        bool isCovered = GetComponent<PopupIdentifier>()?.Popup is { IsDone: false } popup && popup.Flow.HasPopupAbove(popup);
        wasCovered |= isCovered;
        waited = isCovered ? 0 : waited + Time.UnscaledDeltaTime;
        bool isLate = waited >= PatienceSeconds;
        if (Sign.IsAlive() && Sign.Active != isLate) Sign.Active = isLate;
        if (isCovered || !(wasCovered || isLate)) return;
        darkness = Math.Min(1, darkness + Time.UnscaledDeltaTime / FadeSeconds);
        Veil.Color = Palette.Veil.WithAlpha(Palette.Veil.A * darkness);
    }
}
