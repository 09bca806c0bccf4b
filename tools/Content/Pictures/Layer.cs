namespace Noxa.Content;

/// <summary>A run as drawn, at twice the size: once, or in each tint colour.</summary>
internal sealed class Layer(int part, bool isMark, Bitmap[] fills)
{
    /// <summary>The part that moves it, or −1.</summary>
    public int Part { get; set; } = part;

    public bool IsMark { get; } = isMark;

    public Bitmap[] Fills { get; private set; } = fills;

    /// <summary>The first of the fills, at the final size.</summary>
    public Bitmap Shape { get; private set; } = Frame.Shrink(fills[0]);

    public Bitmap Fill(int tint) => Fills[tint < Fills.Length ? tint : 0];

    public bool Joins(Layer next) => Part == next.Part && !IsMark && !next.IsMark;

    public void Add(Layer next)
    {
        Fills =
        [
            .. Enumerable.Range(0, Math.Max(Fills.Length, next.Fills.Length)).Select(tint => Bitmap.Join([Fill(tint), next.Fill(tint)])),
        ];
        Shape = Bitmap.Join([Shape, next.Shape]);
    }
}
