namespace Noxa.Ui;

/// <summary>Keeps the screen dark between a popup and what follows it: else the picture behind would flash up for a moment.</summary>
internal sealed class LingeringVeil : Component
{
    private const float Patience = 0.6f, FadeTime = 0.15f;

    /// <summary>The frame in which the next popup is built may last longer than all patience.</summary>
    private const float LongestFrame = 0.1f;

    private Image veil = null!;
    private float waited;

    /// <summary>Takes the veil of a popup that leaves, unless another popup below it keeps the screen dark anyway.</summary>
    public static void Take(Transform leaving, Image veil)
    {
        if (leaving.Parent is not { } place || IsFollowed(place)) return;
        int below = leaving.SiblingIndex;
        veil.Transform.SetParent(place);
        veil.Transform.SiblingIndex = below;
        veil.SceneObject.Add(new LingeringVeil { veil = veil }).GiveWay(0);
    }

    /// <summary>Whatever follows says this as it changes its own veil, so that both always fit together in the same frame.</summary>
    /// <param name="place">Where the popups are.</param>
    /// <param name="darkness">How far its veil has come, from 0 to 1.</param>
    public static void GiveWay(Transform place, float darkness)
    {
        for (int i = place.ChildCount - 1; i >= 0; i--)
        {
            var child = place.GetChild(i).SceneObject;
            child.GetComponent<LateSign>()?.GiveWay(darkness);
            child.GetComponent<LingeringVeil>()?.GiveWay(darkness);
        }
    }

    /// <summary>Two half veils let more light through than a whole one.</summary>
    /// <returns>How much of a veil makes up for what another lacks.</returns>
    public static float Complement(float other)
    {
        float dark = Palette.Veil.A;
        return (1 - (1 - dark) / (1 - dark * Math.Min(1, other))) / dark;
    }

    /// <summary>Perhaps no popup comes.</summary>
    protected override void LateUpdate()
    {
        waited += Math.Min(Time.UnscaledDeltaTime, LongestFrame);
        if (waited > Patience && Transform.Parent is { } place && !IsFollowed(place)) GiveWay((waited - Patience) / FadeTime);
    }

    private static bool IsFollowed(Transform place)
    {
        for (int i = place.ChildCount - 1; i >= 0; i--)
            if (place.GetChild(i).SceneObject.GetComponent<PopupMotion>() is { IsLeaving: false }) return true;
        return false;
    }

    private void GiveWay(float given)
    {
        veil.Color = Palette.Veil.WithAlpha(Palette.Veil.A * Complement(given));
        if (given >= 1) SceneObject.Destroy();
    }
}
