using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>One place of the week's list. It shows one member after another as the list scrolls.</summary>
public sealed class OrvioTeamWeeklyEntryConfigurator : MemberRow, IScrollListElement
{
    public Text PlayerScore = null!, Position = null!;

    /// <summary>A frame for each of the first three places, and one for all others that have a crown.</summary>
    public FrameSwitcher CrownSwitcher = null!;

    public ItemSpawner RewardItem = null!;

    /// <summary>Sends the day's life.</summary>
    public Button ButtonComponent = null!;

    public FacebookSendRequest SendLivesAction = null!;
    public FacebookLifeSended OnLifeSendSuccess = null!;
    public FlowAction? OnNoInternetAction;

    private int Index;

    /// <param name="id">Who is shown.</param>
    /// <param name="score">Levels won in this week.</param>
    /// <param name="index">The place, from 0.</param>
    /// <param name="reward">What the place would bring.</param>
    public void Configure(PlayerId id, int score, int index, RewardItem? reward)
    {
        ShowMember(id);
        (Index, PlayerScore.Value, Position.Value) = (index, ScoreCounter.FormatScore(score), $"{index + 1}");
        CrownSwitcher.SceneObject.Active = index < OrvioTeamManager.instance!.MinimalPlaceForMedal;
        CrownSwitcher.Show(Math.Min(index + 1, CrownSwitcher.Transform.ChildCount));
        RewardItem.Show(reward);
        ButtonComponent.SceneObject.Active = !IsPlayerItself && !Profiles.GetExtraForId(id);
        ButtonComponent.Interactable = Profiles.CanSendLifeToId(id);
    }

    public void OnClick()
    {
        if (Reachability.instance?.InternetReachable == false)
        {
            this.Run(OnNoInternetAction);
            return;
        }
        var (send, note) = (SendLivesAction.To(PlayerId), DataAsset.Copy(OnLifeSendSuccess));
        (note.PlayerId, send.OnSuccess) = (PlayerId, note);
        this.Run(send);
    }

    public int GetId() => Index;

    public void SetId(int id) => Index = id;

    public RectTransform GetTransfrom() => (RectTransform)Transform;

    protected override void OnEnable()
    {
        base.OnEnable();
        PlayerProfiles.OnLifeSended += OnLifeSended;
        UntilDisabled(() => PlayerProfiles.OnLifeSended -= OnLifeSended);
    }

    private void OnLifeSended(PlayerId id)
    {
        if (id == PlayerId) ButtonComponent.Interactable = false;
    }
}
