namespace Noxa.Ui;

/// <summary>Keeps the screen dark between two popups: else the picture behind would flash up for a moment.</summary>
internal sealed class LingeringVeil : Component
{
    private const float Patience = 0.6f, FadeTime = 0.15f;

    private Image veil = null!;
    private float waited;

    /// <summary>Takes the veil of a popup that leaves, unless another popup below it keeps the screen dark anyway.</summary>
    public static void Take(PopupMotion leaving, Image veil)
    {
        if (leaving.Transform.Parent is not { } place || FindFollower(place) is not null) return;
        int below = leaving.Transform.SiblingIndex;
        veil.Transform.SetParent(place);
        veil.Transform.SiblingIndex = below;
        veil.RaycastTarget = false;
        veil.SceneObject.Add(new LingeringVeil { veil = veil });
    }

    /// <summary>Gives way as the next popup's own veil comes, or when none does.</summary>
    protected override void LateUpdate()
    {
        waited += Time.UnscaledDeltaTime;
        float given = Transform.Parent is { } place && FindFollower(place) is { } follower
            ? follower.Darkness
            : Math.Max(0, (waited - Patience) / FadeTime);
        // Two half veils let more light through than a whole one: this one makes up for what the other lacks.
        float dark = Palette.Veil.A;
        veil.Color = Palette.Veil.WithAlpha(1 - (1 - dark) / (1 - dark * Math.Min(1, given)));
        if (given >= 1) SceneObject.Destroy();
    }

    private static PopupMotion? FindFollower(Transform place)
    {
        for (int i = place.ChildCount - 1; i >= 0; i--)
            if (place.GetChild(i).SceneObject.GetComponent<PopupMotion>() is { IsLeaving: false } motion) return motion;
        return null;
    }
}
