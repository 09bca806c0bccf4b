/*
 * Carries an inviter's id from SetId to the server: ShouldSend holds while an id is known and not
 * yet reported, and ReportInvite sends it and marks it done on success. The id and that mark are
 * stored in a document and read back by the constructor. Rewards and the two other flags live in
 * memory only, so they start afresh with each new instance.
 */
using Noxa.Backend;

namespace Noxa;

public sealed class InviteController : IInviteController
{
    /// <summary>Where invitations lead; the inviter's id is appended to it.</summary>
    public const string LinkPlace = "invite_with_id";

    private const string CacheName = "Noxa.InviteController.dat";

    public static InviteController? instance;

    private readonly StateDocument Document;
    private readonly ISession Session;
    private PlayerId Id;

    /// <summary>The server knows of the invitation.</summary>
    private bool Done;

    private IReadOnlyList<RewardItem> Rewards = [];
    private bool isAfterLogin;
    private bool faildToOpen;

    public InviteController(IStatePersistence persistence, ISession session)
    {
        (Document, Session) = (new StateDocument(CacheName, persistence), session);
        var stored = Document.Load("Failed to load player data cache.");
        (Id, Done) = (new PlayerId(stored["Id"].AsLong), stored["Done"].AsBool);
    }

    public bool HasId() => Id.IsValid;

    public PlayerId GetId() => Id;

    /// <summary>
    /// A later id is ignored, even after the first was reported, until Clear makes room for
    /// another.
    /// </summary>
    public void SetId(PlayerId id)
    {
        if (HasId()) return;
        Logger.Log("invite id set!");
        Save(id, Done);
    }

    public bool ShouldSend() => !Done && HasId();

    /// <summary>What fails is tried again after the next synchronization.</summary>
    public void ReportInvite()
    {
        if (!ShouldSend()) return;
        Session.InviteRequest(Id, Player.instance!.Id, (_, result) =>
        {
            if (result == Result.Finished) Save(Id, done: true);
        });
    }

    public IReadOnlyList<RewardItem> GetRewards() => Rewards;

    public void SetRewards(IReadOnlyList<RewardItem> rewards) => Rewards = rewards;

    /// <summary>
    /// False until SetRewards has brought at least one reward, and false for good once the popup
    /// has failed.
    /// </summary>
    public bool CanInviteWithReward() => Rewards.Count > 0 && !faildToOpen;

    /// <summary>A reward cannot be shown, so none is promised any more in this run.</summary>
    public void FailToOpenInvitePopup() => faildToOpen = true;

    public bool DidPopupShowFail() => faildToOpen;

    public void IsLoggedButWithoutInviteId() => isAfterLogin = true;

    public bool IsAfterLogin() => isAfterLogin;

    public void Clear() => Save(PlayerId.Invalid, done: false);

    /// <summary>
    /// Touches only the server's side; the stored id and its mark stay until Clear.
    /// </summary>
    public void DebugReset() => Session.DebugResetInvites(null);

    /// <summary>
    /// The one place that changes the id or the mark after construction, so that memory and
    /// document stay in step.
    /// </summary>
    private void Save(PlayerId id, bool done)
    {
        (Id, Done) = (id, done);
        Document.Save(JsonNode.NewObject(("Id", id.Id), ("Done", done)));
    }
}
