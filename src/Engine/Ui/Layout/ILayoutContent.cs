namespace Noxa.Engine;

/// <summary>A component that knows how large its rectangle should be; asked where that hugs its content.</summary>
public interface ILayoutContent
{
    float PreferredWidth { get; }

    /// <summary>The height that it needs when it gets this width.</summary>
    float PreferredHeight(float width);
}
