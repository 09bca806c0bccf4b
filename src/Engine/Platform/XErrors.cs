using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>
/// While it lives, an error of Linux's window system doesn't end the program with a raw line: whoever has asked for too much sees that it
/// failed, and can say so.
/// </summary>
internal sealed unsafe class XErrors : IDisposable
{
    private readonly delegate* unmanaged[Cdecl]<nint, nint> setHandler;
    private readonly nint former;

    public XErrors()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libX11.so.6", out nint library)
            || !NativeLibrary.TryGetExport(library, "XSetErrorHandler", out nint function)) return;
        setHandler = (delegate* unmanaged[Cdecl]<nint, nint>)function;
        former = setHandler((nint)(delegate* unmanaged[Cdecl]<nint, nint, int>)&Ignore);
    }

    public void Dispose()
    {
        if (setHandler is not null) setHandler(former);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint display, nint error) => 0;
}
