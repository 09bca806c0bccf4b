using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa;

/// <summary>The open sea that a wide window shows on both sides of the lands: waves, islets, boats and a few clouds.</summary>
public sealed class MapBorder : DrawnComponent
{
    private const float SwaySeconds = 7;

    /// <summary>Things of one kind, strewn over a grid that begins beyond the coasts.</summary>
    /// <param name="Sprites">Chance picks one for each place.</param>
    /// <param name="Order">What it lies over.</param>
    /// <param name="Nearest">From the middle of the view to the first column.</param>
    /// <param name="Cell">Room for each of them.</param>
    /// <param name="Gaps">Share of the places that stay empty.</param>
    /// <param name="Sway">How far they drift to and fro.</param>
    private readonly record struct Flock(Sprite[] Sprites, int Order, float Nearest, Vector2 Cell, float Gaps, Vector2 Sway);

    private Flock[] flocks = [];

    public override void Draw(DrawList list, Camera? camera)
    {
        if (camera is null || Screen.Visible.Width <= Screen.Width) return;
        var view = camera.VisibleWorld;
        float time = PressMotion.IsCalm ? 0 : (float)Time.Now * MathF.Tau / SwaySeconds;
        for (int kind = 0; kind < flocks.Length; kind++)
        {
            var flock = flocks[kind];
            list.Key = new DrawKey(SortingLayers.IndexOf(SortingLayers.Default), flock.Order);
            int top = (int)MathF.Ceiling(view.Top / flock.Cell.Y), bottom = (int)MathF.Floor(view.Y / flock.Cell.Y) - 1;
            for (int column = 0; flock.Nearest + (column - 0.5f) * flock.Cell.X < view.Width / 2; column++)
                for (int row = top; row >= bottom; row--)
                    foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Draw(list, kind, view.Center.X, side, row, column, time);
        }
    }

    protected override void Awake() => flocks =
    [
        new([Art.Find(Pictures.Map.Wave)], MapLayout.Sea, 5.4f, new Vector2(1.7f, 1.3f), 0.45f, new Vector2(0.1f, 0)),
        new([.. new[] { Pictures.Map.IsletPines, Pictures.Map.IsletPalm, Pictures.Map.IsletRocks, Pictures.Map.Sailboat }
            .Select(id => Art.Find(id))],
            MapLayout.Sea + 1, 6.4f, new Vector2(4.2f, 4.4f), 0.3f, Vector2.Zero),
        new([Art.Find(Pictures.Map.CloudBank)], MapLayout.Clouds + 1, 8.6f, new Vector2(5.5f, 6.1f), 0.45f, new Vector2(0.2f, 0.03f)),
    ];

    private void Draw(DrawList list, int kind, float middle, int side, int row, int column, float time)
    {
        var flock = flocks[kind];
        int seed = (column * flocks.Length + kind) * 4 + side;
        if (Chance(row, seed, 0) < flock.Gaps) return;
        float scale = 0.8f + 0.2f * Chance(row, seed, 1);
        var place = new Vector2(column + Chance(row, seed, 2) / 2, row + Chance(row, seed, 3) / 2) * flock.Cell;
        var sway = flock.Sway * MathF.Sin(time + row * 1.3f + column);
        var sprite = flock.Sprites[(int)(Chance(row, seed, 4) * flock.Sprites.Length)];
        list.Draw(sprite, new Matrix3x2(scale, 0, 0, scale, middle + side * (flock.Nearest + place.X) + sway.X, place.Y + sway.Y),
            Look.Plain);
    }

    /// <summary>From 0 to almost 1, always the same for a place.</summary>
    private static float Chance(int row, int seed, int about)
    {
        uint hash = (uint)row * 374761393 + (uint)seed * 668265263 + (uint)about * 2246822519;
        hash = (hash ^ hash >> 13) * 1274126177;
        return (hash ^ hash >> 16) % 1024 / 1024f;
    }
}
