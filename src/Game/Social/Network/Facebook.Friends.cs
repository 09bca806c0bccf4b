/*
 * Checks friends' ids against the network and remembers which were found. QueueFriendsToValidation
 * collects new ids, ValidateNextFriends sends one batch at a time, and OnValidated stores the
 * answers and starts the next batch until the queue is empty. IsValid reads the outcome, and a
 * logout clears it all through ResetValidation.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Asks the network, a batch at a time, which of the friends that the server knows are still there.</summary>
public sealed partial class Facebook
{
    private const int BatchSize = 50;
    private const int Found = 200;

    private readonly List<FacebookId> FriendsToValidate = [];
    private readonly HashSet<FacebookId> ValidFriends = [];
    /// <summary>
    /// Ids that got an answer, found or not; they are not asked about again before a logout.
    /// </summary>
    private readonly HashSet<FacebookId> ValidationFinishedFriends = [];
    private List<FacebookId> FriendsCurrentlyValidating = [];
    private bool ValidationSuccessful;

    public void QueueFriendsToValidation(IEnumerable<FacebookId> friendIds)
    {
        HashSet<FacebookId> known = [.. FriendsToValidate, .. FriendsCurrentlyValidating, .. ValidationFinishedFriends];
        // Add returns false for an id already in the set, which drops both known ids and repeats
        // within friendIds.
        FriendsToValidate.AddRange(friendIds.Where(known.Add));
        ValidateNextFriends();
    }

    /// <summary>
    /// Until a batch has succeeded, a well-formed id passes unchecked; from then on it must have
    /// been found.
    /// </summary>
    public bool IsValid(FacebookId fbId) => fbId.IsValid && (!ValidationSuccessful || ValidFriends.Contains(fbId));

    private void ValidateNextFriends()
    {
        if (!IsLoggedIn || FriendsCurrentlyValidating.Count > 0 || FriendsToValidate.Count == 0) return;
        // Example: 120 ids queued at once go out as 50, 50 and 20. The new list also identifies
        // the batch when its answer arrives.
        var batch = FriendsCurrentlyValidating = [.. FriendsToValidate.Take(BatchSize)];
        FriendsToValidate.RemoveRange(0, batch.Count);
        var calls = JsonNode.NewArray(batch.Select(id => JsonNode.NewObject(("method", "GET"), ("relative_url", $"{id}?fields=id"))));
        Sdk.Graph("?", GraphMethod.POST, new Dictionary<string, string> { ["include_headers"] = "false", ["batch"] = calls.ToString() },
            answer => OnValidated(batch, answer));
    }

    private void OnValidated(List<FacebookId> batch, SocialAnswer answer)
    {
        // The player who asked has logged out meanwhile.
        if (batch != FriendsCurrentlyValidating) return;
        if (answer.HasError || !answer.Json.IsArray)
        {
            Logger.LogWarning($"Friends validation error: {answer.Error}");
            TrackingEvents.instance?.Warning(new Dictionary<string, string>
            {
                ["error"] = "Friends validation error",
                ["rawResult"] = answer.RawText,
            });
        }
        else
        {
            ValidationSuccessful = true;
            // Answers are matched to ids by their position in the batch. An id without an answer
            // is not marked finished and can be queued again.
            foreach (var (id, result) in batch.Zip(answer.Json.Items))
            {
                if (result["code"].AsInt == Found) ValidFriends.Add(id);
                ValidationFinishedFriends.Add(id);
            }
        }
        // Must be emptied first, because ValidateNextFriends returns while a batch is under way.
        // After an error the batch is given up and the next one still goes out.
        FriendsCurrentlyValidating = [];
        ValidateNextFriends();
    }

    private void ResetValidation()
    {
        FriendsToValidate.Clear();
        ValidFriends.Clear();
        ValidationFinishedFriends.Clear();
        (FriendsCurrentlyValidating, ValidationSuccessful) = ([], false);
    }
}
