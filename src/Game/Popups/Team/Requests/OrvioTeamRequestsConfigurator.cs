using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>What the player can ask for, above the open requests: their own, those that many friends share, then all others.</summary>
public sealed class OrvioTeamRequestsConfigurator : Component
{
    private const int FriendsLimit = 20;

    private static readonly TimeProvider TimeProvider = new();

    public Template RequestTemplate = null!, LifeRequestTemplate = null!, SuperRequestTemplate = null!;
    public Transform ContentHolder = null!;
    public SceneObject Empty = null!;

    /// <summary>"{0}" is the first item that can be asked for.</summary>
    public LocalizedText? AskDescription;

    /// <summary>Frame 1 has one ask button, frame 2 several.</summary>
    public FrameSwitcher ButtonSwitcher = null!;

    public SceneObject Arrow = null!;

    /// <summary>The list that comes with a collected item must not take away the row from which that flies.</summary>
    private bool IsReceiving, hasMissedList;

    private long nextAsk = long.MaxValue;
    private OrvioTeamAskButtonConfigurator? suggested;

    private static IOrvioTeamManager Team => OrvioTeamManager.instance!;

    private OrvioTeamAskButtonConfigurator[] AskButtons =>
        [.. ButtonSwitcher.GetCurrentFrameSceneObject().GetComponentsInChildren<OrvioTeamAskButtonConfigurator>(includeInactive: true)];

    /// <param name="receiveReset">Also when something has been collected since the last time.</param>
    public void Configure(bool receiveReset)
    {
        hasMissedList = IsReceiving && !receiveReset;
        if (hasMissedList)
        {
            foreach (var row in ContentHolder.SceneObject.GetComponentsInChildren<OrvioTeamRequestEntryConfigurator>()) row.Follow();
            return;
        }
        IsReceiving = false;
        var former = ContentHolder.SceneObject.GetComponentsInChildren<OrvioTeamRequestEntryBase>(includeInactive: true);
        var leaving = former.Where(row => row is { IsOver: true, SceneObject.Active: true })
            .Select(row => (row.Transform, Place: row.Transform.SiblingIndex)).ToArray();
        var free = former.Where(row => row is not { IsOver: true, SceneObject.Active: true }).ToList();
        foreach (var request in Team.GetAllPlayerRequests()) AddRow(Player.instance!.Id, request, free);
        var others = Team.GetAllFriendsRequests();
        foreach (var many in others.GroupBy(request => request.Item.Item).Where(same => same.Count() >= OrvioTeamManager.ManyRequests)
            .ToArray())
        {
            SuperRequestTemplate.Instantiate<OrvioTeamSuperRequestEntryConfigurator>(ContentHolder).Configure([.. many]);
            others.RemoveAll(request => request.Item.Item == many.Key);
        }
        foreach (var request in others.Take(FriendsLimit)) AddRow(request.FriendId, request, free);
        foreach (var row in free) row.SceneObject.Destroy();
        foreach (var (row, place) in leaving) row.SiblingIndex = place;
        ConfigureAsks();
    }

    public void ConfigureAsks()
    {
        var times = Team.GetAllNextRequestTimestamps();
        (ButtonSwitcher.SceneObject.Active, nextAsk) = (times.Count > 0, long.MaxValue);
        if (times.Count == 0) return;
        ButtonSwitcher.Show(times.Count == 1 ? 1 : 2);
        AskDescription.Say(null, OrvioTeamAskButtonConfigurator.NameOf(times.Keys.First()));
        long now = TimeProvider.UnixTimestamp;
        foreach (var (button, (item, time)) in AskButtons.Zip(times))
        {
            button.Configure(item, time.Timestamp - now, Team.CanRequestItem(item));
            if (time.Timestamp > now) nextAsk = Math.Min(nextAsk, time.Timestamp);
        }
    }

    /// <summary>Points at the item's button for as long as that can be pressed.</summary>
    public void SuggestSendAsk(RewardItem item) => suggested = AskButtons.LastOrDefault(button => button.RewardItem == item);

    protected override void OnEnable()
    {
        OrvioTeamRequestGet.OnGetStarted += OnGetStarted;
        OrvioTeamRequestGet.OnGetResult += OnGetEnded;
    }

    protected override void OnDisable()
    {
        OrvioTeamRequestGet.OnGetStarted -= OnGetStarted;
        OrvioTeamRequestGet.OnGetResult -= OnGetEnded;
        suggested = null;
    }

    protected override void LateUpdate()
    {
        if (hasMissedList && !IsReceiving) Configure(receiveReset: false);
        if (TimeProvider.UnixTimestamp >= nextAsk) ConfigureAsks();
        Arrow.Active = suggested is { Button.Interactable: true };
        if (Arrow.Active) Arrow.Transform.Position = suggested!.Transform.Position;
        bool hasRows = false;
        for (int i = 0; i < ContentHolder.ChildCount && !hasRows; i++) hasRows = ContentHolder.GetChild(i).SceneObject.Active;
        Empty.Active = !hasRows;
    }

    private void OnGetStarted() => IsReceiving = true;

    private void OnGetEnded(Result result) => IsReceiving = false;

    /// <summary>A row that says the same already stays: it may be pressed just now.</summary>
    private void AddRow(PlayerId asker, OrvioTeamRequest request, List<OrvioTeamRequestEntryBase> free)
    {
        if (free.Find(row => row is OrvioTeamRequestEntryConfigurator one && one.Shows(asker, request)) is { } same)
        {
            free.Remove(same);
            same.Transform.SetAsLastSibling();
            return;
        }
        (ProductHelper.IsLifeProduct(request.Item.Item) ? LifeRequestTemplate : RequestTemplate)
            .Instantiate<OrvioTeamRequestEntryConfigurator>(ContentHolder).Configure(asker, request);
    }
}
