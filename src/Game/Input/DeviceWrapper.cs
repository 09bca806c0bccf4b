/*
 * Answers each question about input from InputState and gives the calls for streams and life cycle
 * empty bodies, so that a source overrides only what it changes. The monkeys replace the mouse,
 * playback replaces nearly everything and falls back on these members when it has no frame. A
 * source without streams can thus be given any stream call by InputHandler without a check
 * beforehand.
 */
using System.Numerics;

namespace Noxa.Internal;

/// <summary>Base of all input sources: reads the devices and keeps no streams.</summary>
public abstract class DeviceWrapper : IInputWrapper
{
    public virtual Vector2 mousePosition => InputState.Current.MousePosition;

    public virtual Vector2 mouseScrollDelta => InputState.Current.MouseScrollDelta;

    public virtual int touchCount => InputState.Current.TouchCount;

    /// <summary>
    /// Asks the overridable touchCount first, so a source that reports no touches gets an empty
    /// array without the devices being read.
    /// </summary>
    public virtual Touch[] touches => touchCount == 0 ? [] : InputState.Current.Touches.ToArray();

    /// <summary>
    /// Zero means that no screen is wanted, which InputHandler takes as nothing to compare.
    /// </summary>
    public virtual Vector2 WantedResolution => Vector2.Zero;

    /// <summary>
    /// Not virtual: during playback too it is the orientation of the real device.
    /// </summary>
    public DeviceOrientation deviceOrientation => InputState.Orientation;

    public virtual Touch GetTouch(int index) => InputState.Current.Touches[index];

    public virtual bool GetMouseButton(int button) => InputState.Current.IsHeld(button);

    public virtual bool GetMouseButtonDown(int button) => InputState.Current.WasPressed(button);

    public virtual bool GetMouseButtonUp(int button) => InputState.Current.WasReleased(button);

    public virtual bool GetKey(KeyCode key) => InputState.Current.IsHeld(key);

    public virtual bool GetKeyUp(KeyCode key) => InputState.Current.WasReleased(key);

    public virtual bool GetKeyDown(KeyCode key) => InputState.Current.WasPressed(key);

    public virtual void StartWrapper()
    {
    }

    public virtual void UpdateWrapper()
    {
    }

    public virtual void EndWrapper()
    {
    }

    public virtual void AddStream(string name)
    {
    }

    public virtual void EndStream(string name)
    {
    }

    public virtual void HoldStreams()
    {
    }

    public virtual void ReleaseStreams()
    {
    }

    /// <summary>
    /// Null tells the exchange of recordings that there is no file to send or to write.
    /// </summary>
    public virtual string? GetStreamPath(string name) => null;

    public virtual bool IsStreamActive(string name) => false;

    public virtual void SetTutorials(string name, IEnumerable<string>? tutorialNames)
    {
    }

    public virtual void SetSpecialBoosters(string name, IEnumerable<(int Type, int Amount)>? specialBoosters)
    {
    }

    public virtual void SetCoinType(string name, string typeName)
    {
    }

    public virtual void SetSpecialItemType(string name, string typeName)
    {
    }

    public virtual void SetNightmare(string name, bool nightmare)
    {
    }
}
