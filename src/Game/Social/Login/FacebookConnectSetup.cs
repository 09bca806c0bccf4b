using Noxa.StateFlow;

namespace Noxa;

/// <summary>Lets a button connect the player with the social network, and shows what the first time brings.</summary>
public sealed class FacebookConnectSetup : LoginListener
{
    public FacebookConnect? ActionToQueue;

    /// <summary>The place, for the reports.</summary>
    public string ActionName = "";

    public FullSceneSwitch? OnSuccessSceneReload;
    public SceneObject? RewardIndicator;
    public Text? RewardCounter;
    public bool SetDefaultCounterText;

    public void QueueAction()
    {
        if (ActionToQueue is null) return;
        var connect = DataAsset.Copy(ActionToQueue);
        (connect.ActionName, connect.OnSuccessSceneReload) = (ActionName, OnSuccessSceneReload);
        Flow.instance?.QueueAction(connect);
    }

    protected override void Refresh()
    {
        int reward = WasEverOnFacebook ? 0 : Facebook.instance?.BenefitsReward ?? 0;
        Show(reward > 0, RewardIndicator, RewardCounter?.SceneObject);
        if (SetDefaultCounterText && RewardCounter.IsAlive()) RewardCounter.Value = $"x{reward}";
    }
}
