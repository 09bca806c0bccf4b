using System.Numerics;

namespace Noxa.Internal;

/// <summary>Where the game's input comes from: the devices themselves, a recording, or a tester that makes it up.</summary>
public interface IInputWrapper
{
    Vector2 mousePosition { get; }

    Vector2 mouseScrollDelta { get; }

    int touchCount { get; }

    Touch[] touches { get; }

    Touch GetTouch(int index);

    bool GetMouseButton(int button);

    bool GetMouseButtonDown(int button);

    bool GetMouseButtonUp(int button);

    bool GetKey(KeyCode key);

    bool GetKeyUp(KeyCode key);

    bool GetKeyDown(KeyCode key);

    /// <summary>Called once when this source takes over.</summary>
    void StartWrapper();

    /// <summary>Called once a frame after all updates.</summary>
    void UpdateWrapper();

    /// <summary>Called when another source takes over or the handler sleeps.</summary>
    void EndWrapper();

    void AddStream(string name);

    void EndStream(string name);

    /// <summary>Nothing is recorded or played back until the streams are released.</summary>
    void HoldStreams();

    /// <summary>The time of streams that were held begins now.</summary>
    void ReleaseStreams();

    /// <summary>None when the source keeps no files.</summary>
    string? GetStreamPath(string name);

    bool IsStreamActive(string name);

    /// <summary>The screen that a recording was made on; (0, 0) for none.</summary>
    Vector2 WantedResolution { get; }

    DeviceOrientation deviceOrientation { get; }

    void SetTutorials(string name, IEnumerable<string>? tutorialNames);

    /// <param name="specialBoosters">Kinds of the booster machine by number, and how many of each.</param>
    void SetSpecialBoosters(string name, IEnumerable<(int Type, int Amount)>? specialBoosters);

    void SetCoinType(string name, string typeName);

    void SetSpecialItemType(string name, string typeName);

    void SetNightmare(string name, bool nightmare);
}
