/*
 * Sets the frame before refreshing, because UpdateVisibility works from the current frame.
 */
namespace Noxa.Design;

public static class FrameChangerExtension
{
    public static void Show(this IFrameChanger frames, int frame)
    {
        frames.Current = frame;
        frames.UpdateVisibility();
    }
}
