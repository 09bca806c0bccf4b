using System.Numerics;

namespace Noxa;

/// <summary>Lets the world fade into mist where a wide window shows more of it than the road, with a few clouds.</summary>
public sealed class MapBorder : Component, IDrawn
{
    private const float RowHeight = 2.9f;
    private const float Sway = 0.15f;
    private const float SwaySeconds = 13;
    private const float Endless = 200;

    private static readonly Color Mist = Color.Parse("#DCD8F8");

    /// <summary>From the middle of the view, and how much is seen of the mist there.</summary>
    private static readonly (float Away, float Thickness)[] Steps = [(3.8f, 0), (5, 0.5f), (7, 0.8f), (12, 0.94f), (Endless, 0.94f)];

    /// <summary>Columns of clouds: how far away each is, and how many are missing in it.</summary>
    private static readonly (float Away, float Gaps)[] Columns = [(6.6f, 0.35f), (9.4f, 0.4f), (12.6f, 0.5f), (16, 0.5f), (20, 0.5f)];

    public Sprite Cloud = null!;

    private readonly Mesh mist = new();

    public void Draw(DrawList list, Camera? camera)
    {
        if (camera is null || Screen.Visible.Width <= Screen.Width) return;
        list.Key = new DrawKey(SortingLayers.IndexOf(SortingLayers.Default), MapLayout.Clouds + 1);
        var place = camera.Transform.Position;
        list.Draw(mist, null, Matrix3x2.CreateTranslation(place.X, place.Y), Look.Plain);

        var view = camera.VisibleWorld;
        float time = PressMotion.IsCalm ? 0 : (float)Time.Now * MathF.Tau / SwaySeconds;
        int last = (int)MathF.Ceiling(view.Top / RowHeight) + 1;
        for (int column = 0; column < Columns.Length && Columns[column].Away - Cloud.Size.X < view.Width / 2; column++)
            for (int row = (int)MathF.Floor(view.Y / RowHeight) - 1; row <= last; row++)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Draw(list, place.X, side, row, column, time);
    }

    protected override void Awake()
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            int first = mist.Vertices.Count;
            foreach (var (away, thickness) in Steps)
            {
                mist.Vertices.AddRange([new Vector3(side * away, -Endless, 0), new Vector3(side * away, Endless, 0)]);
                mist.Uvs.AddRange([Vector2.Zero, Vector2.Zero]);
                mist.Colors.AddRange([Mist.WithAlpha(thickness), Mist.WithAlpha(thickness)]);
            }
            for (int corner = first; corner + 3 < mist.Vertices.Count; corner += 2)
                mist.Triangles.AddRange([corner, corner + 1, corner + 3, corner, corner + 3, corner + 2]);
        }
    }

    private void Draw(DrawList list, float middle, int side, int row, int column, float time)
    {
        int seed = column * 2 + side;
        if (Chance(row, seed, 0) < Columns[column].Gaps) return;
        float scale = 0.7f + 0.5f * Chance(row, seed, 1);
        float x = middle + side * (Columns[column].Away + Chance(row, seed, 2)) + Sway * MathF.Sin(time + row * 1.3f);
        float y = (row + Chance(row, seed, 3) * 0.7f) * RowHeight;
        list.Draw(Cloud, new Matrix3x2(side * scale, 0, 0, scale, x, y), Look.Plain);
    }

    /// <summary>From 0 to 1, always the same for a cloud.</summary>
    private static float Chance(int row, int seed, int about)
    {
        uint hash = (uint)row * 374761393 + (uint)seed * 668265263 + (uint)about * 2246822519;
        hash = (hash ^ hash >> 13) * 1274126177;
        return (hash ^ hash >> 16) % 1024 / 1023f;
    }
}
