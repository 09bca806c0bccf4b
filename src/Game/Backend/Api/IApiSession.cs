namespace Noxa.Backend;

/// <summary>The wire to the server.</summary>
public interface IApiSession : IApi
{
    /// <summary>Once: who takes what the answers bring.</summary>
    void SetResponseHandler(IResponseHandler handler);

    /// <summary>Once: who may rewrite the events of an answer before anybody reads them.</summary>
    void SetResponseManipulator(IResponseManipulator manipulator);

    /// <summary>Treats data that is here already as the answer to a call.</summary>
    void ParseAndTriggerResponse(JsonNode data);

    /// <summary>An earlier edition's id takes the place of the one that was made for this installation.</summary>
    void ChangeGuid(string newGuid);

    /// <summary>Writes down a purchase for gold under a hash of its own. The server books it once, however often it is sent.</summary>
    JsonNode WriteOrder(ProductId itemId, int amount, Level level, bool isNightmare, string? source, string? popup);

    long SendOrder(JsonNode order, ResponseDelegate? responseDelegate);

    /// <param name="id">Of a level's end or a synchronization that has no answer yet.</param>
    SentCall Recall(long id);

    /// <summary>Ends as failed when the server refuses the call, and without response when that is still open.</summary>
    long Repeat(SentCall sent, ResponseDelegate? responseDelegate);

    void OnFBLoggedIn();
}
