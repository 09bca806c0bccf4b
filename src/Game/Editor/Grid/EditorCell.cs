/*
 * Builds the scene objects of one grid cell and tells which of its marks a point touches. The
 * constructor makes all the parts once; Show then only switches them on or off and refreshes their
 * text and picture from the board. FindMark goes by those same switches, so Show has to run after
 * a change before clicks are judged rightly. Plate and Number also serve other code that wants the
 * same look.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Ui;

namespace Noxa.LevelEditor;

/// <summary>One cell of the editor's grid: its outline, which shows where a hole is, and the marks that lie over it.</summary>
internal sealed class EditorCell
{
    private const float SignSize = 0.13f, CounterHeight = 0.2f, WantedSize = 0.3f;

    public static readonly Vector2 Size = new(BoardSpace.CellWidth, BoardSpace.CellHeight);

    /// <summary>
    /// Minus is plus mirrored, at (-0.21, -0.21). Static fields are set in the order they are
    /// written, so PlusPlace must stay ahead of what uses it.
    /// </summary>
    private static readonly Vector2 PlusPlace = new(0.21f, -0.21f), MinusPlace = PlusPlace with { X = -PlusPlace.X };
    private static readonly Vector2 WantedPlace = new(-0.16f, 0.13f);

    private readonly SceneObject cell, counter, dynamicElement, blockedIcon, randomColorIcon;
    private readonly TextRenderer counterText;
    private readonly SpriteRenderer wanted;

    public EditorCell(string name, Transform grid, Vector3 place)
    {
        var ground = Plate("Ground", default, Size * 0.92f, Color.White.WithAlpha(0.05f));
        // Sign puts its pictures on the Boosters layer, which suits marks; the ground is no mark
        // and moves to the default layer.
        ground.GetComponent<SpriteRenderer>()!.SortingLayer = SortingLayers.Default;
        counterText = Number("", new Vector2(0, PlusPlace.Y), Color.White);
        counter = new SceneObject("Counter").Containing(
            Plate("Plate", new Vector2(0, PlusPlace.Y), new Vector2(0.64f, CounterHeight), Palette.DeepViolet),
            Sign("Minus", Pictures.Interface.Minus, MinusPlace, SignSize),
            counterText.SceneObject,
            Sign("Plus", Pictures.Interface.SignPlus, PlusPlace, SignSize));
        wanted = Sign("Wanted", Pictures.Interface.Question, WantedPlace, WantedSize * 0.9f).GetComponent<SpriteRenderer>()!;
        dynamicElement = new SceneObject("DynamicElement")
            .Containing(Plate("Plate", WantedPlace, new Vector2(WantedSize), Palette.DeepViolet), wanted.SceneObject);
        blockedIcon = Sign("BlockedIcon", Pictures.Editor.Blocked, default, 0.42f);
        randomColorIcon = Sign("RandomColorIcon", Pictures.Editor.Random, new Vector2(0.22f, 0.19f), 0.22f);
        cell = new SceneObject(name).Containing(ground, counter, dynamicElement, blockedIcon, randomColorIcon);
        // Set before the parent, whose call keeps local values, so the place counts in the grid's
        // space. FindMark relies on that.
        cell.Transform.LocalPosition = place;
        cell.Transform.SetParent(grid, keepWorldPlace: false);
    }

    public enum Mark
    {
        None,
        Plus,
        Minus,
        DynamicElement,
    }

    /// <summary>A plain piece with round corners, in the board's own measures.</summary>
    public static SceneObject Plate(string name, Vector2 place, Vector2 size, Color color)
    {
        // Its corners are drawn for the panels, whose units are smaller.
        const float scale = 0.6f;
        var plate = Sign(name, Pictures.Editor.Plate, place, 0);
        // The size is divided by the scale further down: a width of 0.64 becomes 1.067 and shrinks
        // to 0.64 again, so the plate keeps its measure while its corners get smaller.
        plate.Transform.LocalScale = new Vector3(scale, scale, 1);
        var picture = plate.GetComponent<SpriteRenderer>()!;
        (picture.Size, picture.Color, picture.SortingOrder) = (size / scale, color, 0);
        return plate;
    }

    public static TextRenderer Number(string text, Vector2 place, Color color)
    {
        var number = new SceneObject("Number").Add<TextRenderer>();
        (number.Text, number.Style) = (text, Lettering.Plain with { Size = 0.17f, Color = color });
        (number.SortingLayer, number.SortingOrder, number.Transform.LocalPosition) = (Layers.Boosters, 1, new Vector3(place, 0));
        return number;
    }

    public void Show(LevelEditorGameBoard editor, Position p)
    {
        // The board is asked for a count or a wanted element only where it has one; a hidden mark
        // keeps its old content until it is next shown.
        counter.Active = editor.HasElementCounter(p);
        if (counter.Active) counterText.Text = $"{editor.GetElementCounter(p)}";
        dynamicElement.Active = editor.HasElementDynamicElement(p);
        if (dynamicElement.Active)
            wanted.Sprite = LevelEditorIcons.FindAny(editor.GetElementDynamicElement(p)) ?? Art.Find(Pictures.Interface.Question);
        blockedIcon.Active = editor.IsPositionBlocked(p);
        randomColorIcon.Active = editor.HasElementRandomColor(p);
    }

    /// <param name="point">In the grid's space.</param>
    public Mark FindMark(Vector3 point)
    {
        // With the cell at (2, 1), the point (2.2, 0.8) becomes (0.2, -0.2). That lies in the plus
        // square, which is 0.24 wide around (0.21, -0.21), so the answer is Plus.
        var inside = point - cell.Transform.LocalPosition;
        if (counter.Active && IsOn(PlusPlace, CounterHeight * 1.2f)) return Mark.Plus;
        if (counter.Active && IsOn(MinusPlace, CounterHeight * 1.2f)) return Mark.Minus;
        // This square ends above the two of the counter, so the order of the tests doesn't matter.
        return dynamicElement.Active && IsOn(WantedPlace, WantedSize * 0.95f) ? Mark.DynamicElement : Mark.None;

        bool IsOn(Vector2 middle, float size) => Rect.Around(middle, new Vector2(size)).Contains(new Vector2(inside.X, inside.Y));
    }

    private static SceneObject Sign(string name, string picture, Vector2 place, float size)
    {
        var sign = new SceneObject(name).With<SpriteRenderer>(it =>
            (it.Sprite, it.Size, it.SortingLayer, it.SortingOrder) = (Art.Find(picture), new Vector2(size), Layers.Boosters, 1));
        sign.Transform.LocalPosition = new Vector3(place, 0);
        return sign;
    }
}
