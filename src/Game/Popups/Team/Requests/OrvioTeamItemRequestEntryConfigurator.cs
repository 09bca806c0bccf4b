namespace Noxa;

/// <summary>An item comes whole, when its bar is full. Each helper fills one step of that.</summary>
public sealed class OrvioTeamItemRequestEntryConfigurator : OrvioTeamRequestEntryConfigurator
{
    public Slider Progress = null!;

    /// <summary>Holds a divider, then an avatar.</summary>
    public Template StepTemplate = null!;

    public Transform StepRoot = null!;

    protected override void SpawnSteps()
    {
        for (int i = 0; i < Steps; i++)
        {
            var step = StepTemplate.Instantiate(StepRoot);
            step.Transform.GetChild(0).SceneObject.Active = i > 0;
            ShowHelper(step.GetComponentInChildren<AvatarUI>(includeInactive: true)!, i);
        }
    }

    protected override void ShowProgress(float helpers) => Progress.Value = Request.Required > 0 ? helpers / Request.Required : 0;

    protected override int SetupReceivedItemAmount() => Request.Item.Amount;
}
