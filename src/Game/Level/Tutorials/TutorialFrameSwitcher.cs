using Noxa.Switcher;

namespace Noxa;

/// <summary>Shows one frame of a tutorial at a time, over a shadow that leaves bright what it is about.</summary>
public sealed class TutorialFrameSwitcher : Component, IFrameSwitcher
{
    public SceneObject Shadow = null!;
    public GameBoardTutorialMasks TileMasks = null!;
    public SceneObject[] Frames = [];

    public void ShowFrame(TutorialStep step)
    {
        for (int i = 0; i < Frames.Length; i++) Frames[i].Active = i == step.FrameIndex;
        Shadow.Active = true;
        TileMasks.Generate(TutorialStep.MaskWidth, TutorialStep.MaskWidth, step);
    }

    public void HideFrame(TutorialStep step)
    {
        LeaveEcho();
        HideAllFrames();
    }

    /// <summary>The frame is about to go, because the player has clicked.</summary>
    public void LeaveEcho()
    {
        foreach (var frame in Frames)
            if (frame.Active && frame.Transform.Children.Any(part => part.Name == TutorialDesign.BubbleWithContinue))
                BubbleEcho.Leave(frame.Transform);
    }

    public void HideAllFrames()
    {
        foreach (var frame in Frames) frame.Active = false;
        TileMasks.Clear(fromController: true);
        Shadow.Active = false;
    }

    public bool HasFrame(int index) => index >= 0 && index < Frames.Length;
}
