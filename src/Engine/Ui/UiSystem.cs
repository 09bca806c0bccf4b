namespace Noxa.Engine;

/// <summary>Brings the player's doings to the canvases at the start of a frame and lays everything out before it is drawn.</summary>
internal sealed class UiSystem
{
    private readonly ActiveList<Canvas> canvases;
    private readonly ActiveList<ILayoutStep> steps;
    private int knownLayout = -1;

    public UiSystem(World world)
    {
        (canvases, steps) = (world.Track<Canvas>(), world.Track<ILayoutStep>());
        world.OnPhase(FramePhase.Input, static () => EventSystem.Current?.Process());
        world.OnPhase(FramePhase.Layout, LayOut);
    }

    private void LayOut()
    {
        foreach (var canvas in canvases) canvas.FitToCamera();
        if (knownLayout == UiChanges.Layout) return;
        Layout.Run(steps);
        knownLayout = UiChanges.Layout;
    }
}
