namespace Noxa.Engine;

/// <summary>A component that draws itself whenever a camera looks.</summary>
public interface IDrawn
{
    /// <param name="list">Already in the camera's pass: places are the world's.</param>
    /// <param name="camera">Who looks; none while no camera runs.</param>
    void Draw(DrawList list, Camera? camera);
}
