using Noxa.Design;

namespace Noxa;

/// <summary>Shows whether an ad is on offer or on its way.</summary>
public sealed class AdButtonAnimator : Component
{
    private const int Offered = 1, Loading = 2;

    public PopupFrameCustomizer FrameSwitcher = null!;

    public void PlayLoadingAnimation() => Show(Loading);

    public void StopLoadingAnimation() => Show(Offered);

    protected override void Start() => Show(Offered);

    private void Show(int frame)
    {
        FrameSwitcher.Current = frame;
        FrameSwitcher.UpdateVisibility();
    }
}
