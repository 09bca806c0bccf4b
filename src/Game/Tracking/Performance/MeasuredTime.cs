/*
 * Pairs a measurement's total with its sleep time; a tracker returns default, both zero, for a key
 * it never began.
 */
namespace Noxa.Performance;

public readonly record struct MeasuredTime(long TotalMilliseconds, long SleepMilliseconds);
