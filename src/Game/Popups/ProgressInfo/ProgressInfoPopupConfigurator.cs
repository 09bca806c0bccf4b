using Noxa.Assets;
using Noxa.Design;

namespace Noxa;

/// <summary>Tells how many levels are left until the feature on the map's plate opens, or that it is open.</summary>
public sealed class ProgressInfoPopupConfigurator : PopupConfigurator
{
    private const int OnTheWay = 1, Arrived = 2;

    /// <summary>One of the frames above.</summary>
    public PopupFrameCustomizer FrameSwitcher = null!;

    /// <summary>Takes the feature's name, as the plate has it.</summary>
    public LocalizedText? Header;

    /// <summary>"{0}" are the levels that are left.</summary>
    public LocalizedText? Description;

    public TallyBar Counter = null!;

    /// <summary>Takes the feature's own picture, if it has one.</summary>
    public Image? Prize;

    private bool canPlaySound;

    protected override bool CanConfigure => PlayerProgress.instance is not null;

    public override void OnPopupShowed()
    {
        if (canPlaySound) SoundController.Say(Sounds.RewardAppears);
    }

    protected override void Configure(object? action)
    {
        if (MapProgressState.Instance?.Get() is not { } feature)
        {
            Actions.CloseThisPopup();
            return;
        }
        int target = feature.UnlockFeatureLevel - feature.OffsetLevel;
        int done = PlayerProgress.instance!.CurrentLevel.ToInt() - feature.OffsetLevel - 1;
        bool isOpen = canPlaySound = done >= target;
        if (isOpen && feature.CompleteTutorial != "") Tutorials.instance?.SetDone(feature.CompleteTutorial);
        FrameSwitcher.Current = isOpen ? Arrived : OnTheWay;
        FrameSwitcher.UpdateVisibility();
        if (feature.DescriptionKey is { } name) Header.Say(name.Key);
        Description.Say(null, $"{target - done}");
        Counter.Show(done, target);
        if (Prize.IsAlive() && feature.EventImage is not null) Prize.Sprite = feature.EventImage;
    }
}
