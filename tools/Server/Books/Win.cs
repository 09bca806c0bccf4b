namespace Noxa.Server;

/// <param name="FormerScore">0 before the first win.</param>
/// <param name="IsFirst">The level was never won in that mode before.</param>
public sealed record Win(int Level, bool IsNightmare, int Score, int FormerScore, bool IsFirst);
