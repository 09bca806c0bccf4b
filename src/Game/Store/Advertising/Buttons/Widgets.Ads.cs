using Noxa.Design;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>Lets a raised button offer an ad. While that is on its way, the button says so in place of its own words.</summary>
    public static Button Offers(this Button it, AdButton ad)
    {
        var words = it.SceneObject.Find("Face/Row")!;
        var loading = LoadingWord(28).Named("Loading").At(Corner.Middle, 0, -4).Asleep();
        loading.Transform.SetParent(words.Transform.Parent, keepWorldPlace: false);
        var frames = new PopupFrameCustomizer { Customs = [new(words, true, false), new(loading.SceneObject, false, true)] };
        ad.ButtonAnimator = new AdButtonAnimator { FrameSwitcher = frames };
        return it.With(frames).With(ad.ButtonAnimator).With(ad);
    }
}
