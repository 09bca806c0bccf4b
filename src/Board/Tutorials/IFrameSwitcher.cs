namespace Noxa.Switcher;

/// <summary>Shows what a tutorial has to say.</summary>
public interface IFrameSwitcher
{
    void ShowFrame(TutorialStep step);

    void HideFrame(TutorialStep step);
}
