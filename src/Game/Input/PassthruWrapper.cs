using System.Globalization;
using System.Numerics;

namespace Noxa.Internal;

/// <summary>The input of normal play: what the player does.</summary>
public sealed class PassthruWrapper : DeviceWrapper
{
    /// <summary>How many warnings may still be written.</summary>
    private int logs = 10;

    /// <summary>A coordinate beside all that the window shows reads as 0.</summary>
    public override Vector2 mousePosition
    {
        get
        {
            var real = base.mousePosition;
            var screen = Screen.Visible;
            var seen = new Vector2(real.X >= screen.X && real.X <= screen.Right ? real.X : 0, real.Y >= screen.Y && real.Y <= screen.Top ? real.Y : 0);
            if (seen != real && logs > 0)
            {
                logs--;
                Logger.LogError(string.Create(CultureInfo.InvariantCulture,
                    $"Changing mouse position from:({real.X:0.00}, {real.Y:0.00}, 0.00) to ({seen.X:0.00}, {seen.Y:0.00})"));
            }
            return seen;
        }
    }
}
