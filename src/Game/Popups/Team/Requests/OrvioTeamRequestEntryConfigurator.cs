using System.Collections;
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>One request: the player helps with a friend's, and collects what their own has brought.</summary>
public abstract class OrvioTeamRequestEntryConfigurator : OrvioTeamRequestEntryBase
{
    private const int NAME_LETTERS_COUNT = 22, NAME_SUBSTRING_LENGTH = 20;
    private const float StepSeconds = 0.5f;

    /// <summary>A row has no room for more, whatever the server wants.</summary>
    private const int MostSteps = 12;

    public AvatarUI PlayerAvatar = null!;
    public TextShortener RequestDescription = null!;
    public LocalizedText ButtonText = null!;
    public Image Background = null!;
    public OrvioTeamRequestGet OnRequestGet = null!;

    private PlayerId PlayerId;
    private int ReceivedItemAmount, CurrentLives;
    private bool isCollecting;

    public bool IsPlayerRequest => PlayerId == Player.instance!.Id;

    /// <summary>The row's own copy.</summary>
    protected OrvioTeamRequest Request { get; private set; } = null!;

    protected int Steps => Math.Clamp(Request.Required, 0, MostSteps);

    public void Configure(PlayerId asker, OrvioTeamRequest request)
    {
        (PlayerId, Request) = (asker, request with { });
        string name = IsPlayerRequest
            ? Texts.instance!.Get("popup.orvio_team_request.entry_header1") : PlayerProfiles.instance!.GetNameForId(asker) ?? "";
        RequestDescription.SetShortText(name.Length > NAME_LETTERS_COUNT ? StringUtil.Shorten3Dots(name, NAME_SUBSTRING_LENGTH)! : name);
        ButtonText.Say(IsPlayerRequest ? "popup.orvio_team_request.entry_button1" : "popup.orvio_team_request.entry_button2");
        ToggleInteractable(CanAct(request));
        Item.Show(request.Item);
        if (IsPlayerRequest) Background.Color = MemberRow.PlayerColor;
        PlayerAvatar.SetInteractableWhenPlayer();
        PlayerAvatar.SetId(asker);
        SpawnSteps();
        ShowProgress(Request.Friends);
    }

    public bool Shows(PlayerId asker, OrvioTeamRequest request) =>
        asker == PlayerId && request == Request && (isCollecting || ActionButton.Interactable == CanAct(request));

    /// <summary>Takes over who has helped the player since.</summary>
    public void Follow()
    {
        if (isCollecting || !IsPlayerRequest || Team.GetPlayerRequest(Request.Item.Item) is not { } latest) return;
        Request = latest with { };
        ToggleInteractable(Request.IsReady());
        ShowProgress(Request.Friends);
    }

    protected abstract void SpawnSteps();

    /// <param name="helpers">Grows smoothly to <see cref="OrvioTeamRequest.Friends"/> when the player has helped.</param>
    protected abstract void ShowProgress(float helpers);

    /// <summary>How much a click would collect.</summary>
    protected abstract int SetupReceivedItemAmount();

    /// <summary>Only the asker learns who has helped.</summary>
    protected bool ShowHelper(AvatarUI avatar, int step)
    {
        bool isKnown = avatar.SceneObject.Active = IsPlayerRequest && step < Request.FriendsIds?.Length;
        if (isKnown) avatar.SetId(Request.FriendsIds![step]);
        return isKnown;
    }

    private static bool CanAct(OrvioTeamRequest request) =>
        request is OrvioTeamFriendRequest friends ? !friends.Helped : request.IsReady();

    protected override void Act()
    {
        IsOver = !IsPlayerRequest;
        if (IsPlayerRequest) Collect();
        else Help(PlayerId, Request.Item, OnHelped);
    }

    protected override void OnEnable() => PlayerProfiles.OnLifeSended += OnLifeSended;

    protected override void OnDisable() => PlayerProfiles.OnLifeSended -= OnLifeSended;

    protected override void OnDestroy() => OrvioTeamRequestGet.OnGetResult -= OnCollected;

    private void OnLifeSended(PlayerId id)
    {
        if (id == PlayerId) ToggleInteractable(false);
    }

    private void OnHelped(bool hasArrived)
    {
        if (!this.IsAlive()) return;
        ToggleLoadingAnim(false);
        IsOver = hasArrived;
        if (hasArrived && SceneObject.ActiveInHierarchy) StartRoutine(IncrementStep());
    }

    private IEnumerator IncrementStep()
    {
        int before = Request.Friends++;
        for (float passed = 0; passed < StepSeconds; passed += Time.UnscaledDeltaTime)
        {
            ShowProgress(before + passed / StepSeconds);
            yield return null;
        }
        ShowProgress(Request.Friends);
        Leave();
    }

    private void Collect()
    {
        (ReceivedItemAmount, CurrentLives) = (SetupReceivedItemAmount(), Player.instance!.Lives);
        var take = DataAsset.Copy(OnRequestGet);
        (take.ItemId, take.ItemAmount) = (Request.Item.Item, ReceivedItemAmount);
        isCollecting = true;
        OrvioTeamRequestGet.OnGetResult += OnCollected;
        this.Run(take);
    }

    /// <summary>The session has granted the item by now.</summary>
    private void OnCollected(Result result)
    {
        OrvioTeamRequestGet.OnGetResult -= OnCollected;
        isCollecting = false;
        var (product, isWhole) = (Request.Item.Item, Request.Friends >= Request.Required);
        Team.ItemReceived(Request.Item, remove: isWhole, Request.Friends);
        int amount = ProductHelper.IsLifeProduct(product)
            ? Math.Min(ReceivedItemAmount, Player.instance!.Lives - CurrentLives) : ReceivedItemAmount;
        if (result == Result.Finished && amount > 0) Deliver(new RewardItem(product, amount));
        Request.Received = Request.Friends;
        ShowProgress(Request.Friends);
        if (isWhole)
        {
            Leave();
            return;
        }
        ToggleLoadingAnim(false);
        Follow();
    }

    private void Deliver(RewardItem reward)
    {
        TrackingEvents.instance?.OrvioTeamItemGot(reward.Item, reward.Amount);
        RewardTracker.instance?.TrackProduct(reward.Item, reward.Amount, RewardSource.ORVIO_TEAM_REWARD);
        if (World.Current.Scenes.Active.Name != SceneNames.Map) return;
        MapUiController.instance?.HoldBack(reward);
        Item.Show(reward);
        MapHudGatherHelper.GetRewardByProductId(reward.Item, reward.Amount, Item.IconHolder!, Transform, closePopup: null);
        Item.Show(Request.Item);
    }
}
