namespace Noxa.Tests;

/// <summary>A player who doesn't wait for what the last press brings.</summary>
internal static class Hammering
{
    private const int FramesDown = 5, FramesUp = 10;

    public static void HammerOnEscape(this TestHost host, int presses = 8)
    {
        for (int press = 0; press < presses; press++)
        {
            host.Send(InputEvent.KeyPress(KeyCode.Escape));
            host.Step(FramesDown);
            host.Send(InputEvent.KeyRelease(KeyCode.Escape));
            host.Step(FramesUp);
        }
    }
}
