using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>
/// Windows and macOS keep a program that asks for its events until the player lets go of the window's frame. What they tell meanwhile is
/// that it needs painting: from there the game goes on, a frame at a time, and only while it would be waiting anyway.
/// </summary>
internal sealed unsafe class HeldFrames : IDisposable
{
    private readonly Action run;
    private readonly GCHandle self;
    private ExceptionDispatchInfo? fault;
    private bool isWaiting;

    public HeldFrames(Action run)
    {
        this.run = run;
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Hear, GCHandle.ToIntPtr(self));
    }

    /// <summary>The next event, if there is one. May take as long as the player holds the window.</summary>
    public bool Poll(SDL_Event* happened)
    {
        isWaiting = true;
        bool isThere = SDL_PollEvent(happened);
        isWaiting = false;
        // A fault can't pass through the system's own code; it goes on as that of any other frame.
        fault?.Throw();
        return isThere;
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Hear, GCHandle.ToIntPtr(self));
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Hear(nint self, SDL_Event* happened)
    {
        // Other exposures are only news for later: just this kind comes while the player holds the window.
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == 1)
            ((HeldFrames)GCHandle.FromIntPtr(self).Target!).RunFrame();
        return true;
    }

    private void RunFrame()
    {
        if (!isWaiting || fault is not null) return;
        isWaiting = false;
        try
        {
            run();
        }
        catch (Exception error)
        {
            fault = ExceptionDispatchInfo.Capture(error);
        }
        isWaiting = true;
    }
}
