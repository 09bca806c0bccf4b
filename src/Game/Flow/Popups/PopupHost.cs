using System.Numerics;

namespace Noxa;

/// <summary>The place in a screen where popups open. One is in charge; when it goes, another that is there takes over.</summary>
public sealed class PopupHost : Component
{
    public static PopupHost? instance;

    protected override void OnEnable()
    {
        if (Transform is RectTransform rectangle)
            (rectangle.AnchorMin, rectangle.AnchorMax, rectangle.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        if (!instance.IsAlive()) instance = this;
        if (ReferenceEquals(instance, this)) return;
        Logger.LogError("Multiple instances of PopupHost in one scene are not allowed!\n"
            + $"Current instance on '{PathOf(this)}'\nPrevious instance on '{PathOf(instance)}'");
    }

    protected override void OnDisable()
    {
        if (ReferenceEquals(instance, this)) instance = SingleInstance.FindRunning<PopupHost>();
    }

    private static string PathOf(PopupHost host)
    {
        string path = host.Name;
        for (var at = host.Transform.Parent; at is not null; at = at.Parent) path = at.Name + "/" + path;
        return path;
    }
}
