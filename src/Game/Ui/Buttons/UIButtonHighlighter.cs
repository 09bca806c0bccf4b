namespace Noxa;

/// <summary>Lights up the pictures of a button under the pointer; its texts keep their colour.</summary>
public sealed class UIButtonHighlighter : HoverEffect
{
    public Color Base = new(0.9f, 0.9f, 0.9f);
    public Color Highlighted = Color.White;

    private List<Graphic> Graphics = [];

    protected override void Start()
    {
        Graphics = SceneObject.GetComponentsInChildren<Graphic>();
        base.Start();
    }

    protected override void Show(bool isHovered)
    {
        foreach (var graphic in Graphics)
            if (graphic.IsAlive() && graphic is not Text) graphic.Color = isHovered ? Highlighted : Base;
    }
}
