namespace Noxa;

/// <summary>Lives come one by one. A heart is empty, full, or collected: then it shows who has sent it.</summary>
public sealed class OrvioTeamLifeRequestEntryConfigurator : OrvioTeamRequestEntryConfigurator
{
    public Template HeartTemplate = null!;
    public Transform HeartRoot = null!;

    private OrvioTeamHeartElement[] Hearts = [];

    protected override void SpawnSteps() =>
        Hearts = [.. Enumerable.Range(0, Steps).Select(_ => HeartTemplate.Instantiate<OrvioTeamHeartElement>(HeartRoot))];

    protected override void ShowProgress(float helpers)
    {
        for (int i = 0; i < Hearts.Length; i++)
        {
            bool showsFriend = Hearts[i].Avatar.SceneObject.Active = i < Request.Received && ShowHelper(Hearts[i].Avatar, i);
            (Hearts[i].Shadow.Active, Hearts[i].Life.Active) = (!showsFriend, !showsFriend && i < Request.Friends);
        }
    }

    protected override int SetupReceivedItemAmount() => Request.Friends - Request.Received;
}
