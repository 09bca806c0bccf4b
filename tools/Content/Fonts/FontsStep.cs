using SkiaSharp;

namespace Noxa.Content;

internal sealed class FontsStep
{
    public static SKTypeface LabelFace { get; } = SKTypeface.FromStream(typeof(FontsStep).Assembly.GetManifestResourceStream("fonts/OpenSans-ExtraBold.ttf")!);
}
