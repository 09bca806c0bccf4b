namespace Noxa.Design;

/// <summary>Something that shows in some frames only.</summary>
/// <param name="SceneObjectInstance">What is switched.</param>
/// <param name="Visibility">Whether it shows, for each frame.</param>
public sealed record FrameCustoms(SceneObject? SceneObjectInstance, params bool[] Visibility);

/// <summary>Switches any objects on and off by a table. Nothing changes until somebody asks for it.</summary>
public class PopupFrameCustomizer : Component, IFrameChanger
{
    public int TotalFrames = 2;
    public int CurrentFrame = 1;
    public List<FrameCustoms> Customs = [];

    public virtual int FramesCount
    {
        get => TotalFrames;
        set => TotalFrames = value;
    }

    public virtual int Current
    {
        get => CurrentFrame;
        set => CurrentFrame = value;
    }

    public virtual void UpdateVisibility()
    {
        foreach (var custom in Customs) UpdateCustom(custom);
    }

    /// <summary>Shows the next frame; after the last one the first.</summary>
    public void NextFrame() => this.Show(CurrentFrame < TotalFrames ? CurrentFrame + 1 : 1);

    public void PreviousFrame() => this.Show(CurrentFrame > 1 ? CurrentFrame - 1 : TotalFrames);

    protected virtual void UpdateCustom(FrameCustoms fc)
    {
        // A frame that the table doesn't mention shows nothing.
        if (fc.SceneObjectInstance.IsAlive()) fc.SceneObjectInstance.Active = fc.Visibility.ElementAtOrDefault(CurrentFrame - 1);
    }
}
