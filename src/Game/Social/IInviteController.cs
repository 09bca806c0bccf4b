namespace Noxa;

/// <summary>Remembers who has invited the player, until the server knows it.</summary>
public interface IInviteController
{
    bool ShouldSend();

    void ReportInvite();

    /// <summary>What invitations bring.</summary>
    void SetRewards(IReadOnlyList<RewardItem> rewards);

    /// <summary>The player came by themselves.</summary>
    void IsLoggedButWithoutInviteId();
}

public sealed partial class InviteController
{
    public static IInviteController? instance;
}
