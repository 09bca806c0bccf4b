using Noxa.Engine;

namespace Noxa.Tests;

/// <summary>A test that draws. It is skipped only where no window can be made, not even in memory.</summary>
public sealed class DrawingFactAttribute : FactAttribute
{
    private static readonly Lazy<string?> Missing = new(() =>
    {
        try
        {
            using var window = Window.InMemory(16, 16);
            return null;
        }
        catch (PlatformException error)
        {
            return error.Message;
        }
    });

    public DrawingFactAttribute() => Skip = Missing.Value;
}
