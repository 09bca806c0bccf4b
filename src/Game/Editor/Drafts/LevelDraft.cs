namespace Noxa.LevelEditor;

/// <param name="PutAside">When another level took its place, by the designer's own clock.</param>
/// <param name="Level">Its text.</param>
/// <param name="Moves">How many the player has.</param>
internal sealed record LevelDraft(DateTime PutAside, string Level, int Moves);
