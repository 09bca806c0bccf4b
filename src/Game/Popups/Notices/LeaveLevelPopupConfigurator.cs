using Noxa.Assets;
using Noxa.Ui;

namespace Noxa;

/// <summary>Says what leaving a level costs: with endless lives, nothing.</summary>
public sealed class LeaveLevelPopupConfigurator : PopupConfigurator
{
    public Image Heart = null!;
    public LocalizedText Price = null!;

    protected override bool CanConfigure => Player.instance is not null;

    protected override void Configure(object? action)
    {
        if (!Player.instance!.IsImmortal) return;
        Heart.Sprite = Art.Find(Pictures.Interface.HeartInfinite);
        Price.Say("popup.quit_level.free");
    }
}
