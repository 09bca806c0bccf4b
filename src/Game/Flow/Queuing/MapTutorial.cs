namespace Noxa.StateFlow;

/// <summary>Runs a tutorial of the map, and waits until the player is through with it.</summary>
public sealed class MapTutorial : Action, IPlayersTurn
{
    public string TutorialName = "";

    private bool isEnded;

    public bool AwaitsPlayer => true;

    public override bool IsDone => isEnded || Tutorials.instance?.IsDone(TutorialName) == true;

    public override void Start() => isEnded = !MapController.ActivateTutorial(TutorialName);
}
