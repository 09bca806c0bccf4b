namespace Noxa;

/// <summary>A screen's tutorial, as far as others may disturb it.</summary>
public interface ITutorialRunner
{
    bool IsActive();

    bool CanCurrentTutorialBeSkipped();

    void ForceFinish();
}
