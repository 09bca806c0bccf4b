namespace Noxa.Content.Sound;

/// <summary>One or more notes that start together. Times are beats from the start of the tune.</summary>
internal sealed class Event(Part part, string word, double start, double length, double strength, int[] notes, Chord chord)
{
    public string Word => word;
    public Part Part => part;
    public double Start => start;
    public double Length { get; set; } = length;
    public double Strength => strength;
    /// <summary>Empty: the instrument's own pitch.</summary>
    public int[] Notes => notes;
    public Chord Chord => chord;
}
