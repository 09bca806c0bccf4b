/*
 * Pairs a level with scores; equality compares the array by reference.
 */
namespace Noxa;

public readonly record struct LevelAbTestScore(Level Level, int[] Scores);
