/*
 * Keeps path, hash and form of a call as a SentCall and sends them again byte for byte, so the
 * server sees the same hash. Recall takes them from a call under way, Write makes them without
 * sending.
 */
using System.Text;
using Noxa.Backend.Internal;

namespace Noxa.Backend;

/// <summary>Sending a call again of which nobody knows whether the server has booked it.</summary>
public sealed partial class ApiSession
{
    private const int Answered = 200, NoStatus = 0;

    /// <summary>
    /// Works only until Complete removes the call, and gives null for one that is not booked.
    /// </summary>
    public SentCall Recall(long id) => ActiveRequests[id].Sent!;

    public void GiveUp(long id)
    {
        // The sender does not know a call that was not handed over, so it is completed here.
        if (ActiveRequests.GetValueOrDefault(id) is { IsHandedOver: false }) Complete(id, Result.Failed, null, NoStatus, null, null);
        else Sender.GiveUp(id);
    }

    /// <summary>What a call would say that is to go out later.</summary>
    private SentCall Write(string path, (string, string?)[] fields, string? hash = null)
    {
        hash ??= HashGenerator.GetNextHash();
        return new SentCall(path, hash, Encoding.UTF8.GetString(Encode(hash, fields)));
    }

    public long Repeat(SentCall sent, LateAnswerDelegate responseDelegate)
    {
        bool isRefused = false;
        var said = JsonNode.Null;
        return Dispatch(sent.Path, Encoding.UTF8.GetBytes(sent.Form), new Call(responseDelegate, Report)
        {
            Hash = sent.Hash,
            IsBooked = true,
            HasCommonSections = false,
            Info = (_, _, responseCode, _) => isRefused = responseCode is not (NoStatus or Answered),
            OnAnswer = answer =>
            {
                said = answer;
                // From a repeated answer only events said once are passed on; its other sections
                // are dropped.
                var events = answer["events"].Items.Where(entry => DtoParser.ReadEvent(entry) is { IsSaidOnce: true });
                ParseAndTriggerResponse(JsonNode.NewObject(("events", JsonNode.NewArray(events))));
                return Result.Finished;
            },
        });

        // Info runs first and sets isRefused: status 500 gives Failed, while 0, or 200 with an
        // unreadable answer, gives NoResponse.
        void Report(long id, Result result) =>
            responseDelegate(result == Result.Finished ? result : isRefused ? Result.Failed : Result.NoResponse, said);
    }
}
