/*
 * Carries what was measured in a sound and what is wrong with it; SoundStep bakes only if Faults
 * is empty.
 */
namespace Noxa.Content.Sound;

internal sealed record Report(string Measures, List<string> Faults);
