using System.Diagnostics.CodeAnalysis;

namespace Noxa.Engine;

public static class Liveness
{
    /// <summary>True for anything that is there and was not destroyed, through interfaces as well.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? thing) =>
        thing is EngineObject engineObject ? !engineObject.IsDestroyed : thing is not null;
}
