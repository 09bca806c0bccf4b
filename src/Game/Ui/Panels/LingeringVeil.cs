namespace Noxa.Ui;

/// <summary>Keeps the screen dark between two popups: else the picture behind would flash up for a moment.</summary>
internal sealed class LingeringVeil : Component
{
    private const float Patience = 0.6f, FadeTime = 0.15f;

    private Image veil = null!;
    private float waited;

    /// <summary>Takes the veil of a popup that leaves, unless another popup below it keeps the screen dark anyway.</summary>
    public static void Take(Transform leaving, Image veil)
    {
        if (leaving.Parent is not { } place || IsFollowed(place)) return;
        int below = leaving.SiblingIndex;
        veil.Transform.SetParent(place);
        veil.Transform.SiblingIndex = below;
        veil.RaycastTarget = false;
        veil.SceneObject.Add(new LingeringVeil { veil = veil }).GiveWay(0);
    }

    /// <summary>The next popup says this as it changes its own veil, so that both always fit together in the same frame.</summary>
    /// <param name="darkness">How far its veil has come, from 0 to 1.</param>
    public static void GiveWay(Transform place, float darkness)
    {
        for (int i = place.ChildCount - 1; i >= 0; i--) place.GetChild(i).SceneObject.GetComponent<LingeringVeil>()?.GiveWay(darkness);
    }

    /// <summary>Perhaps no popup comes.</summary>
    protected override void LateUpdate()
    {
        waited += Time.UnscaledDeltaTime;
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
        // Two half veils let more light through than a whole one: this one makes up for what the other lacks.
        float dark = Palette.Veil.A;
        veil.Color = Palette.Veil.WithAlpha(1 - (1 - dark) / (1 - dark * Math.Min(1, given)));
        if (given >= 1) SceneObject.Destroy();
    }
}
