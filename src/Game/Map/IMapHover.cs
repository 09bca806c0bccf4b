namespace Noxa;

/// <summary>A thing on the map that answers when the pointer comes over it.</summary>
public interface IMapHover
{
    /// <summary>A click would do something.</summary>
    bool CanBePressed { get; }

    void StartHover();

    void EndHover();
}
