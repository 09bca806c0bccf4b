namespace Noxa.StateFlow;

/// <summary>Runs a tutorial of the map, and waits until the player is through with it.</summary>
public sealed class MapTutorial : Action, IPlayersTurn
{
    public string TutorialName = "";

    private bool isEnded;

    public bool AwaitsPlayer => true;

    public override bool IsDone => isEnded || Tutorials.instance?.IsDone(TutorialName) == true;

    /// <summary>It may have waited behind another one of the same name.</summary>
    public override void Start() => isEnded = IsDone || !MapController.ActivateTutorial(TutorialName);
}
