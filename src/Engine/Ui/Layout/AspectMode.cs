namespace Noxa.Engine;

public enum AspectMode
{
    /// <summary>As large as possible within the parent.</summary>
    FitInParent,

    /// <summary>As small as possible around the parent.</summary>
    CoverParent,
    HeightFollowsWidth,
    WidthFollowsHeight,
}
