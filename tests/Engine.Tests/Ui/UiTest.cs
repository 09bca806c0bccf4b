using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

/// <summary>Base of tests that play with a canvas; places are those of the stage.</summary>
public abstract class UiTest : IDisposable
{
    protected UiTest()
    {
        Host = new TestHost();
        Canvas = (RectTransform)new SceneObject("Canvas", new RectTransform()).With<Canvas>().Enter().Transform;
        new SceneObject("Events").With<EventSystem>().Enter();
        Host.Step();
    }

    protected TestHost Host { get; }

    protected RectTransform Canvas { get; }

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Where a rectangle is seen, without the noise of the way through the world.</summary>
    protected static Rect PlaceOf(RectTransform rect)
    {
        var (x, y, width, height) = UiSpace.OnStage(rect);
        return new Rect(MathF.Round(x, 2), MathF.Round(y, 2), MathF.Round(width, 2), MathF.Round(height, 2));
    }

    /// <summary>A rectangle by its lower left corner on the stage.</summary>
    protected RectTransform Add(float x, float y, float width, float height, RectTransform? parent = null, string name = "") =>
        Place(new SceneObject(name, new RectTransform()), x, y, width, height, parent);

    protected T Add<T>(float x, float y, float width, float height, RectTransform? parent = null, string name = "")
        where T : Component, new()
    {
        var made = new SceneObject(name, new RectTransform());
        var component = made.Add<T>();
        Place(made, x, y, width, height, parent);
        return component;
    }

    private RectTransform Place(SceneObject made, float x, float y, float width, float height, RectTransform? parent)
    {
        var rect = (RectTransform)made.Transform;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        rect.SizeDelta = new Vector2(width, height);
        rect.AnchoredPosition = new Vector2(x, y);
        rect.SetParent(parent ?? Canvas, keepWorldPlace: false);
        return rect;
    }
}
