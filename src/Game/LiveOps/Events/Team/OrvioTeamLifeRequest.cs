namespace Noxa.Backend.Events;

/// <summary>Lives need no full count: each can be collected as it comes.</summary>
public sealed record OrvioTeamLifeRequest : OrvioTeamRequest
{
    public OrvioTeamLifeRequest(RewardItem item, int friends, int required, int received, long[]? friendsIds)
        : base(item, friends, required, received, friendsIds)
    {
    }

    public OrvioTeamLifeRequest(JsonNode data) : base(data)
    {
    }

    public override bool IsReady() => Received < Friends;
}
