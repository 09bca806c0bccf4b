using Noxa.Design;

namespace Noxa;

/// <summary>Shows whether an ad is on offer or on its way.</summary>
public sealed class AdButtonAnimator : Component
{
    private const int Offered = 1, Loading = 2;

    public PopupFrameCustomizer FrameSwitcher = null!;

    public void PlayLoadingAnimation() => Show(Loading, interactable: false);

    public void StopLoadingAnimation() => Show(Offered, interactable: false);

    public void SetInteractable(bool value)
    {
        if (GetComponent<Button>() is { } button) button.Interactable = value;
    }

    protected override void Start() => Show(Offered, interactable: true);

    private void Show(int frame, bool interactable)
    {
        FrameSwitcher.Current = frame;
        FrameSwitcher.UpdateVisibility();
        SetInteractable(interactable);
    }
}
