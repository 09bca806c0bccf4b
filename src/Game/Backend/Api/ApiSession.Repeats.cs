using System.Text;

namespace Noxa.Backend;

/// <summary>Sending a call again of which nobody knows whether the server has booked it.</summary>
public sealed partial class ApiSession
{
    /// <summary>What the server says only once. All else in a late answer is out of date, or the device has worked it out itself.</summary>
    private static readonly EventId[] SaidOnce =
    [
        EventId.CoinsReward, EventId.CoinsEnd, EventId.SpecialItemsReward, EventId.SpecialItemsEnd, EventId.FanpageRewardReceived,
        EventId.OrvioChestReward, EventId.InviteFriendReward, EventId.OrvioTeam,
    ];

    public SentCall Recall(long id) => ActiveRequests[id].Sent!;

    public long Repeat(SentCall sent, ResponseDelegate? responseDelegate)
    {
        bool isRefused = false;
        return Dispatch(sent.Path, Encoding.UTF8.GetBytes(sent.Form), new Call(responseDelegate, Report)
        {
            Hash = sent.Hash,
            IsBooked = true,
            HasCommonSections = false,
            Info = (_, _, responseCode, _) => isRefused = responseCode is 404 or 418 or 500,
            OnAnswer = TakeLateAnswer,
            OnFailure = () => Result.NoResponse,
        });

        void Report(long id, Result result) => responseDelegate!(id, isRefused ? Result.Failed : result);
    }

    private Result TakeLateAnswer(JsonNode answer)
    {
        var events = answer["events"].Items.Where(entry => SaidOnce.Contains((EventId)entry["id"].AsInt));
        ParseAndTriggerResponse(JsonNode.NewObject(("events", JsonNode.NewArray(events))));
        return Result.Finished;
    }
}
