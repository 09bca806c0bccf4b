using System.Numerics;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>The picture of an item, and the template of its icon.</summary>
public sealed class IconPicture
{
    /// <summary>It keeps to the icon's lower edge, however small that is.</summary>
    private const float LargestNumber = 60;

    private readonly string[] pictures;

    /// <param name="data">A picture's name, or three: the more there is of the item, the later one shows.</param>
    internal IconPicture(JsonNode data)
    {
        pictures = data.IsArray ? [.. data.Select(picture => picture.AsText)] : [data.AsText];
        Template = new Template(pictures[0][(pictures[0].LastIndexOf('/') + 1)..], Make);
    }

    public Template Template { get; }

    public Sprite Sprite => Art.Find(pictures[0]);

    private SceneObject Make()
    {
        var picture = Picture(Sprite).Fill();
        var counter = Write("", Lettering.OnBlue with { Size = LargestNumber }).Right().Fill();
        (counter.RectTransform.AnchorMin, counter.RectTransform.AnchorMax) = (new Vector2(0.3f, 0), new Vector2(1, 0.4f));
        ItemIcon icon = pictures.Length > 1 ? Make<AmuletItemIcon>(Template.Name) : Make<ItemIcon>(Template.Name);
        (icon.LargeIcon, icon.Counter) = (picture.SceneObject, counter);
        if (icon is AmuletItemIcon amulet) amulet.Variants = [.. pictures.Select(Art.Find)];
        return icon.Fill().Containing(picture, counter).SceneObject;
    }
}
