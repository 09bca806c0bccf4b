namespace Noxa;

/// <summary>One player's entry in one update of the team's news.</summary>
public readonly record struct NewsIndex(int NewsUpdateIndex, PlayerId PlayerId);
