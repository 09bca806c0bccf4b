namespace Noxa;

/// <summary>Leads from an overlay as it stands to the data that a script carries, and back.</summary>
public static class TutorialDesign
{
    // The names by which the parts of an overlay are known.
    public const string Frames = "TutorialFrames", Guide = "GuideSpawner", Speech = "Text";
    public const string Bubble = "TutorialScalingPopup", BubbleWithContinue = Bubble + "WithContinueText";

    extension(TutorialUIData)
    {
        /// <summary>Reads an overlay that was laid out by hand. The names of its canvases say whom they are for.</summary>
        public static TutorialUIData AnalyzeScene(Scene scene) =>
            new(AnalyzeCanvas(scene, "webcanvas"), AnalyzeCanvas(scene, "mobilecanvas"));
    }

    extension(RectTransformData data)
    {
        public static RectTransformData PullFromTransform(RectTransform rect) =>
            new(rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.AnchoredPosition, rect.SizeDelta, rect.LocalScale)
            {
                LocalPosition = rect.LocalPosition,
            };

        /// <summary>The anchors decide the place, but for the depth.</summary>
        public void PushToTransform(RectTransform rect)
        {
            rect.LocalPosition = data.LocalPosition;
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (data.AnchorMin, data.AnchorMax, data.Pivot);
            (rect.AnchoredPosition, rect.SizeDelta, rect.LocalScale) = (data.AnchoredPosition, data.SizeDelta, data.Scale);
        }
    }

    private static List<FrameData>? AnalyzeCanvas(Scene scene, string name)
    {
        var canvas = scene.Roots.Select(root => root.SceneObject)
            .LastOrDefault(root => root.GetComponent<Canvas>() is not null && root.Name.Contains(name, StringComparison.OrdinalIgnoreCase));
        return SceneObjectUtil.FindRecursive(canvas, Frames)?.GetComponent<TutorialFrameSwitcher>()?.Frames.Select(AnalyzeFrame).ToList();
    }

    private static FrameData AnalyzeFrame(SceneObject frame)
    {
        var found = new FrameData(null, null, Windows: []);
        foreach (var part in frame.Transform.Children.OfType<RectTransform>().Where(child => child.SceneObject.Active))
        {
            var place = RectTransformData.PullFromTransform(part);
            if (part.Name == Guide && part.GetComponent<GuideSpawner>() is { } guide)
                found = found with { GuideData = new GuideData(place, guide.FlipX, guide.PlayTimes, guide.AnimationName) };
            else if (part.Name.StartsWith(Bubble, StringComparison.Ordinal))
                found = found with { TextData = new TutorialTextData(KeyOf(part), part.Name == BubbleWithContinue, place) };
        }
        return found;
    }

    private static string? KeyOf(RectTransform bubble) =>
        SceneObjectUtil.FindRecursive(bubble.SceneObject, Speech)?.GetComponent<LocalizedText>()?.Key;
}
