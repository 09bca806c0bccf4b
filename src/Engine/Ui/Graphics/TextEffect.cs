namespace Noxa.Engine;

/// <summary>Changes the letters of the text on its own object just before they are drawn.</summary>
public abstract class TextEffect : Component
{
    public Color EffectColor = Color.Black.WithAlpha(0.5f);

    /// <param name="triangles">Six corners for each letter, in the order of the text. What comes later lies on top.</param>
    public abstract void ModifyMesh(List<TextVertex> triangles);
}
