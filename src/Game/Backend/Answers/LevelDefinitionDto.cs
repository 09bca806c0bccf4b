/*
 * Holds one level of the universe, as DtoParser.ReadUniverse numbers and reads it.
 */
namespace Noxa.Backend.Internal;

public sealed record LevelDefinitionDto(Level Level, int Type, int TimeLock, int[] Scores);
