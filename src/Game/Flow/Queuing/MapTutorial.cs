namespace Noxa.StateFlow;

/// <summary>Runs a tutorial of the map, and waits until the player is through with it.</summary>
public sealed class MapTutorial : Action
{
    public string TutorialName = "";

    private bool isEnded;

    public override bool IsDone => isEnded || Tutorials.instance?.IsDone(TutorialName) == true;

    public override void Start() => isEnded = !MapController.ActivateTutorial(TutorialName);
}
