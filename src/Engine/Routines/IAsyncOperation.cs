namespace Noxa.Engine;

/// <summary>Work that goes on beside the frames; a routine can wait for it.</summary>
public interface IAsyncOperation
{
    bool IsDone { get; }
}
