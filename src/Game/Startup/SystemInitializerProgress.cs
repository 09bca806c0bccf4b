namespace Noxa;

/// <summary>A row of pictures that tells how far the start-up has come: ticks for what is done, an arrow for what is under way.</summary>
public sealed class SystemInitializerProgress : Component
{
    public Image[] InitSteps = [];
    public Sprite? Tick;
    public Sprite? Arrow;

    [NotCopied]
    public int CurrentStep;

    public void StartProgress() => SetProgress(CurrentStep);

    public void StepProgress() => SetProgress(++CurrentStep);

    public void SetProgress(int step)
    {
        if (step >= InitSteps.Length) return;
        if (step > 0) InitSteps[step - 1].Sprite = Tick;
        InitSteps[step].SceneObject.Active = true;
        InitSteps[step].Sprite = Arrow;
    }
}
