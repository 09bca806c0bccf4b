namespace Noxa.Backend;

public delegate void ResponseDelegate(long id, Result result);

/// <param name="id">The number that the call returned.</param>
/// <param name="result">Finished without level data: the player has no lives.</param>
/// <param name="moves">The level's move limit.</param>
/// <param name="levelData">The level's board as text, or null.</param>
/// <param name="abTest">The level comes from a test of other levels.</param>
public delegate void StartGameResponseDelegate(long id, Result result, int moves, string? levelData, bool abTest);

/// <param name="id">The number that the call returned.</param>
/// <param name="result">How it went.</param>
/// <param name="local">The result was recorded on the device only.</param>
public delegate void EndGameResponseDelegate(long id, Result result, bool local);
