using Noxa.Animation;
using Noxa.Backend;
using Noxa.Design;

namespace Noxa;

/// <summary>A row with one thing to do, for which it needs the server.</summary>
public abstract class OrvioTeamRequestEntryBase : Component
{
    private const float FadeSeconds = 0.3f;

    public Button ActionButton = null!;
    public ItemSpawner Item = null!;

    /// <summary>Frame 2 while the server is asked.</summary>
    public PopupFrameCustomizer FrameSwitcher = null!;

    public FlowAction? OnNoInternetAction;

    /// <summary>The player has helped or collected all, and the row only waits for its end. New lists leave it alone.</summary>
    public bool IsOver { get; protected set; }

    protected static IOrvioTeamManager Team => OrvioTeamManager.instance!;

    public void OnClick()
    {
        if (Reachability.instance?.InternetReachable == false)
        {
            this.Run(OnNoInternetAction);
            return;
        }
        ToggleLoadingAnim(true);
        ToggleInteractable(false);
        Act();
    }

    public void ToggleInteractable(bool isInteractable) => ActionButton.Interactable = isInteractable;

    public void ToggleLoadingAnim(bool loading) => FrameSwitcher.Show(loading ? 2 : 1);

    /// <summary>The request leaves the team's list at once; if the help is lost, the server's next list brings it back.</summary>
    protected static void Help(PlayerId friend, RewardItem item, Action<bool> onAnswer)
    {
        Team.SetHelpUnderWay(friend, item, true);
        Team.FriendRequestSent(friend, item);
        Session.instance!.HelpFriend(item.Item, friend, (_, result) =>
        {
            OrvioTeamManager.instance?.SetHelpUnderWay(friend, item, false);
            if (result == Result.Finished) TrackingEvents.instance?.OrvioTeamHelpsSent(item.Item);
            onAnswer(result == Result.Finished);
        });
    }

    protected abstract void Act();

    protected void Leave()
    {
        IsOver = true;
        ToggleLoadingAnim(false);
        if (SceneObject.ActiveInHierarchy) Fader.Assign(SceneObject).Out(FadeSeconds).StartAnimation();
    }
}
