using System.Numerics;

namespace Noxa;

/// <summary>Lets a text grow and shrink with the rectangle around it.</summary>
public sealed class TextUIScaler : Component
{
    public Vector3 Scale = Vector3.One;

    /// <summary>The narrower side decides.</summary>
    public bool UseWidthAlso;

    /// <summary>The size at which the text has its own scale; measured when both are 0.</summary>
    public int OriginHeight;

    public int OriginWidth;

    public void PerformScale()
    {
        if (Transform.Parent is not RectTransform parent) return;
        float scale = parent.Rect.Height / OriginHeight;
        if (UseWidthAlso) scale = Math.Min(scale, parent.Rect.Width / OriginWidth);
        Transform.LocalScale = Scale * scale;
    }

    protected override void Start()
    {
        if (OriginHeight == 0 && OriginWidth == 0 && Transform is RectTransform own)
            (OriginHeight, OriginWidth) = ((int)own.Rect.Height, (int)own.Rect.Width);
        PerformScale();
    }

    protected override void Update() => PerformScale();
}
