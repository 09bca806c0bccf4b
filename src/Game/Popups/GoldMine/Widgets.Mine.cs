/*
 * Builds the heap of rocks as a figure and hands its puppet to a new MineRocks component.
 */
using Noxa.Assets;

namespace Noxa.Ui;

public static partial class Widgets
{
    public static MineRocks Rocks(float size)
    {
        var heap = UiBuilder.Figure(Pictures.Events.Rocks, size);
        return heap.SceneObject.Add(new MineRocks { Puppet = heap.Puppet });
    }
}
