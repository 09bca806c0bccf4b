/*
 * Turns the data of a tutorial into sleeping frames under the frame switcher, each with an
 * optional bubble, guide, dragging hand and windows. SetDesignData replaces the switcher's
 * children and its Frames array together; the switcher later wakes a frame by its index there.
 * FrameSwitcher and Windows must be set before.
 */
using Noxa.Assets;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>Builds the frames of an overlay as a script describes them.</summary>
public sealed class TutorialUISetter : Component
{
    private const float TextSize = 30, ClickTextSize = 26;

    public TutorialFrameSwitcher FrameSwitcher = null!;

    /// <summary>Cuts the windows of the frames.</summary>
    public PopupMasks Windows = null!;

    /// <summary>
    /// An empty web list counts like a missing one, so the device frames are used. If those are
    /// null too, the switcher ends up with no frames and its HasFrame denies every index.
    /// </summary>
    public void SetDesignData(TutorialUIData data)
    {
        // A browser needs frames of its own only where those of the devices don't suit it.
        var frames = (Platform.IsWeb && data.WebCanvasFrames?.Any() == true ? data.WebCanvasFrames : data.MobileCanvasFrames) ?? [];
        SceneObjectUtil.DestroyAllChildren(FrameSwitcher.Transform);
        FrameSwitcher.Frames = [.. frames.Select(MakeFrame)];
    }

    private static GuideSpawner Guide(GuideData data)
    {
        var guide = Make<GuideSpawner>(TutorialDesign.Guide);
        (guide.FlipX, guide.PlayTimes) = (data.FlipX, data.PlayTimes);
        // An empty name would leave the guide without an animation to play, so a default takes its
        // place.
        guide.AnimationName = data.AnimationName.Length > 0 ? data.AnimationName : GuideData.OhNo;
        return guide;
    }

    private static Image Bubble(TutorialTextData data)
    {
        // The name matters: TutorialDesign finds the text by it when it reads the key back from an
        // overlay.
        var text = Say(data.LocalizationKey ?? "", Lettering.Label with { Size = TextSize }).Wrap().Fill().Named(TutorialDesign.Speech);
        var click = data.ShowsClickToContinue ? ClickText() : null;
        // The name carries the choice further. TutorialFrameSwitcher.LeaveEcho looks for
        // BubbleWithContinue among a frame's direct children, and TutorialDesign reads
        // ShowsClickToContinue back from it.
        string name = data.ShowsClickToContinue ? TutorialDesign.BubbleWithContinue : TutorialDesign.Bubble;
        return Area(Art.Find(Pictures.Interface.Speech), Color.White).Named(name).Containing(
            Picture(Pictures.Interface.SpeechTail, 44).At(Corner.TopLeft, -12, 56).Turn(-90),
            Column(4, text, click).Fill(new Padding(28, 20, 28, 28)));
    }

    /// <summary>A window on the desktop counts as a device, but has a mouse.</summary>
    private static Text ClickText()
    {
        var text = Say("game.tutorial.continue", Lettering.Caption with { Size = ClickTextSize }).Named("ClickText");
        var words = text.GetComponent<LocalizedText>()!;
        words.MobileKey = new TranslationKey("game.tutorial.continue_tap");
        // False only for Standalone, where the wording for a mouse stays.
        words.DifferentOnMobile = Machine.Application.Platform != PlatformKind.Standalone;
        return text;
    }

    private SceneObject MakeFrame(FrameData data, int index)
    {
        // Asleep until the switcher shows it, as waking is what plays the sound and cuts the
        // windows.
        var frame = Make<RectTransform>($"Frame{index}").Fill().Asleep()
            .With(new SoundTrigger { OnEnabled = AudioClip.Named(Sounds.Tooltip) });
        if (data.Windows.Count > 0) frame.With(new TutorialWindows { Names = data.Windows, Windows = Windows });
        Add(data.TextData is { } text ? Bubble(text) : null, data.TextData?.RectTransformData);
        Add(data.GuideData is { } guide ? Guide(guide) : null, data.GuideData?.GuideRectTransform);
        if (data.Drag is { } drag) frame.Containing(Picture(Pictures.Interface.Hand, 120).With(new DraggingHand { Move = drag }));
        frame.SetParent(FrameSwitcher.Transform, keepWorldPlace: false);
        return frame.SceneObject;

        void Add(Component? part, RectTransformData? place)
        {
            frame.Containing(part);
            part?.SceneObject.With<CanvasGroup>().With<Animator>(it => it.Plan = HudMotions.Sign);
            // Placed only after it was put into the frame, because anchors and anchored position
            // are measured against the parent's rectangle.
            if (part is not null) place?.PushToTransform((RectTransform)part.Transform);
        }
    }
}
