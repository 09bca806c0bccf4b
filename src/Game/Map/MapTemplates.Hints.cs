/*
 * Builds three kinds of hint from one body: a sign with an icon on it and an arrow on either side.
 * MakeHint creates the objects and hands them to the configurator given as T; MakeDynamiteHint
 * takes its result and adds a counter. The templates hold these methods as their builders.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa;

/// <summary>The signs beside level pins.</summary>
internal static partial class MapTemplates
{
    public static readonly Template Hint = new("Hint", MakeHint<MapHintConfigurator>);
    public static readonly Template BoosterHint = new("BoosterHint", MakeHint<SpecialBoosterHintConfigurator>);
    public static readonly Template DynamiteHint = new("DynamiteHint", MakeDynamiteHint);

    private const int SignSize = 60;
    private const int ArrowPlace = 34;

    private static readonly Color SignBorder = Color.Parse("#8A5BE0");

    /// <summary>
    /// Both arrows are built and handed to T, and neither is hidden here. T must derive from
    /// MapHintConfigurator, whose fields are filled below.
    /// </summary>
    private static SceneObject MakeHint<T>() where T : MapHintConfigurator, new()
    {
        var (left, right) = (MakeArrow("LeftArrow", -1), MakeArrow("RightArrow", 1));
        var sign = Picture("Sign", Pictures.Interface.Speech, SignSize, MapLayout.Hints + 1);
        var icon = new SceneObject("Icon").With<SpriteRenderer>(it => it.SortingOrder = MapLayout.Hints + 2);
        // The icon is measured by the sign, so it shares its scale.
        sign.Containing(icon);
        var body = new SceneObject("Body").Containing(left, right, sign);
        return new SceneObject("Hint").Containing(body).With<T>(it =>
        {
            (it.LeftArrow, it.RightArrow, it.Body) = (left, right, body.Transform);
            (it.IconRenderer, it.BackgroundRenderer) = (icon.GetComponent<SpriteRenderer>()!, sign.GetComponent<SpriteRenderer>()!);
        });
    }

    private static SceneObject MakeDynamiteHint()
    {
        var made = MakeHint<DynamiteMapHintConfigurator>();
        var counter = new SceneObject("Counter")
            .With<TextRenderer>(it => (it.Style, it.SortingOrder) = (PinNumbers.Open with { Size = 0.2f }, MapLayout.Hints + 3));
        counter.Transform.LocalPosition = new Vector3(0, -0.3f, 0);
        var hint = made.GetComponent<DynamiteMapHintConfigurator>()!;
        // Hung under the body rather than the sign, because the sign carries the scale of its
        // picture and would resize the text.
        hint.Body.SceneObject.Containing(counter);
        hint.Counter = counter.GetComponent<TextRenderer>()!;
        return made;
    }

    /// <summary>
    /// The side, -1 or 1, sets place and turn together: the left arrow stands at -34 turned by -90
    /// degrees, the right one at 34 turned by 90.
    /// </summary>
    private static SceneObject MakeArrow(string name, int side)
    {
        var arrow = Picture(name, Pictures.Interface.Tip, 22, MapLayout.Hints, side * ArrowPlace);
        arrow.GetComponent<SpriteRenderer>()!.Color = SignBorder;
        arrow.Transform.LocalRotation = side * 90;
        return arrow;
    }
}
