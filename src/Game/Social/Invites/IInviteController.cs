namespace Noxa;

/// <summary>Remembers who has invited the player, until the server knows it, and what inviting others brings.</summary>
public interface IInviteController
{
    /// <summary>The first who is named stays the inviter.</summary>
    void SetId(PlayerId id);

    void ReportInvite();

    IReadOnlyList<RewardItem> GetRewards();

    void SetRewards(IReadOnlyList<RewardItem> rewards);

    bool ShouldSend();

    /// <summary>The player came by themselves.</summary>
    void IsLoggedButWithoutInviteId();

    bool IsAfterLogin();
}
