using Noxa.Engine;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Gallery;

/// <summary>Lays exhibits out side by side, each with its name.</summary>
internal static class Sheet
{
    public static Component Of(int columns, float height, IEnumerable<(string Name, Node Shown)> cells) => Area(Palette.Panel).Containing(
        Column(12, [.. cells.Chunk(columns).Select(row => (Node)Row(12, [.. row.Select(cell => (Node)Cell(cell, height))]))])
            .Padding(16).Fill());

    /// <summary>Does something with an exhibit as soon as all of it is alive.</summary>
    public static T Then<T>(this T it, Action<T> act) where T : Component => it.With(new Starter { Act = () => act(it) });

    private static Image Cell((string Name, Node Shown) cell, float height) => Widgets.Inset(
            UiBuilder.Layers(cell.Shown).Fill(new Padding(8, 8, 8, 40)),
            Write(cell.Name, Lettering.Caption with { Size = 18 }).At(Corner.Bottom, 0, -24))
        .Height(height);

    private sealed class Starter : Component
    {
        public Action Act = null!;

        protected override void Start() => Act();
    }
}
