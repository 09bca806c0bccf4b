namespace Noxa.Backend;

public delegate void ResponseDelegate(long id, Result result);

public delegate void StartGameResponseDelegate(long id, Result result, int moves, string? levelData, bool abTest);

/// <param name="id">The call.</param>
/// <param name="result">How it ended.</param>
/// <param name="local">The result was kept on this device only; the server hears of it later.</param>
public delegate void EndGameResponseDelegate(long id, Result result, bool local);

public delegate void AppUpdateResponseDelegate(long id, Result result, bool update, bool forceUpdate);

public delegate void BuyItemResponseDelegate(long id, Result result, string? requestHash, string? error);

public delegate void RequestCenterResponseDelegate(long id, Result result, ProductId itemId, int itemAmount);

public delegate void RemoveAccountResponseDelegate(long id, Result result, bool revoked);

public delegate void RequestInfoDelegate(string hash, byte[]? sentData, long responseCode, long callId);

/// <param name="result">
/// Finished when the server has answered, Failed when it was a status that refuses the call, NoResponse when nobody knows more than before.
/// </param>
/// <param name="answer">Only of a finished call.</param>
public delegate void LateAnswerDelegate(Result result, JsonNode answer);
