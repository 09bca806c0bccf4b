/*
 * Names the edge at which a partly shown picture begins.
 */
namespace Noxa.Engine;

public enum FillOrigin
{
    Left,
    Right,
    Bottom,
    Top,
}
