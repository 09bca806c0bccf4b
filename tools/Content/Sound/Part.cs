namespace Noxa.Content.Sound;

/// <summary>A part of a tune: who plays, how loud and where.</summary>
internal sealed record Part(string Name, string Instrument, double Volume, double Pan, double Room, int Around, double Strum, bool Wide);
