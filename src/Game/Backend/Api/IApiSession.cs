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

    /// <summary>Writes down a purchase for gold, to be sent later.</summary>
    /// <param name="hash">Of an earlier writing; null for a new one.</param>
    SentCall WriteOrder(ProductId itemId, int amount, string? hash);

    /// <summary>Writes down the end of a won level after which the player has watched an ad for gold, to be sent later.</summary>
    SentCall WritePaidEnd(Level level, Level lastLevel, bool isNightmare, int score);

    /// <param name="id">Of a call that the server books and has not answered yet.</param>
    SentCall Recall(long id);

    /// <summary>Nobody waits for the answer any longer: the call fails now.</summary>
    void GiveUp(long id);

    /// <summary>Sends a call once more, to the letter.</summary>
    long Repeat(SentCall sent, LateAnswerDelegate responseDelegate);

    /// <summary>
    /// The player has just changed what calls to this path tell of: answers to those that went out before are no news any more.
    /// </summary>
    void Outdate(string path);

    void OnFBLoggedIn();
}
