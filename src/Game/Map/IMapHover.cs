namespace Noxa;

/// <summary>A thing on the map that answers when the pointer comes over it.</summary>
public interface IMapHover
{
    void StartHover();

    void EndHover();
}
