/*
 * Watches the source's Rect and copies its SizeDelta plus Margin when that changes. Changing
 * Margin or a flag alone shows only after the source's next change.
 */
namespace Noxa;

/// <summary>Lets a rectangle follow the size of another.</summary>
public sealed class ObjectSizeCopy : Component
{
    public RectTransform? SizeSource;
    public bool CopyWidth = true;
    public bool CopyHeight = true;
    public float Margin;

    private Rect LastSize;

    protected override void Update()
    {
        if (!SizeSource.IsAlive() || SizeSource.Rect == LastSize || Transform is not RectTransform own) return;
        LastSize = SizeSource.Rect;
        // Starting from its own size keeps a side that isn't copied.
        var size = own.SizeDelta;
        if (CopyWidth) size.X = SizeSource.SizeDelta.X + Margin;
        if (CopyHeight) size.Y = SizeSource.SizeDelta.Y + Margin;
        own.SizeDelta = size;
    }
}
