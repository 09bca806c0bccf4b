namespace Noxa.Engine;

/// <summary>A component that draws itself whenever a camera looks.</summary>
public abstract class DrawnComponent : Component
{
    /// <param name="list">Already in the camera's pass: places are the world's.</param>
    /// <param name="camera">Who looks; none while no camera runs.</param>
    public abstract void Draw(DrawList list, Camera? camera);
}
