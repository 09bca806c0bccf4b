using Noxa.Engine;

namespace Noxa.Content;

/// <summary>
/// The font brings no kerning, so pairs such as "To" and "AV" are set by eye: where two letters leave much more room between them
/// than straight stems do, a part of it is taken away.
/// </summary>
internal sealed class OpticalKerning
{
    /// <summary>All in em. Round letters leave some more room than stems and are spaced for it already: that is the slack.</summary>
    private const float Slack = .05f, Strength = .5f, MostCounted = .3f, Greatest = .1f, Least = .018f, KeptFree = .035f;

    /// <summary>Rows above and below in which a neighbour counts as near.</summary>
    private const int Reach = 3;

    /// <summary>Common letters by script: those of different scripts never meet within a word.</summary>
    private static readonly (int First, int Last)[] Scripts = [(0x21, 0x17F), (0x384, 0x3CE), (0x400, 0x45F)];

    private readonly float pixelsPerEm;
    private readonly Dictionary<char, Profile> profiles;

    public OpticalKerning(float pixelsPerEm, IEnumerable<(char Character, DistanceField Field, float Advance)> glyphs, float edge)
    {
        this.pixelsPerEm = pixelsPerEm;
        profiles = glyphs.ToDictionary(glyph => glyph.Character, glyph => new Profile(glyph.Field, glyph.Advance * pixelsPerEm, edge));
    }

    public Dictionary<(char, char), float> Find()
    {
        float stems = Room(profiles['n'], profiles['n']).Mean;
        var pairs = new Dictionary<(char, char), float>();
        foreach (var (first, last) in Scripts)
        {
            var script = profiles.Keys.Where(character => character >= first && character <= last).ToArray();
            foreach (char left in script)
                foreach (char right in script)
                {
                    var (mean, least) = Room(profiles[left], profiles[right]);
                    float move = Math.Min(Strength * (mean - stems - Slack), Math.Min(Greatest, least - KeptFree));
                    if (move >= Least) pairs[(left, right)] = -move;
                }
        }
        return pairs;
    }

    /// <summary>Mean room between two letters in the rows that both fill, and the least room, in em.</summary>
    private (float Mean, float Least) Room(Profile left, Profile right)
    {
        float sum = 0, least = float.MaxValue;
        int rows = 0;
        for (int row = 0; row < Profile.Rows; row++)
        {
            if (left.Right[row] is not { } from) continue;
            for (int near = Math.Max(0, row - Reach); near <= Math.Min(Profile.Rows - 1, row + Reach); near++)
                if (right.Left[near] is { } to) least = Math.Min(least, (from + to) / pixelsPerEm);
            if (right.Left[row] is not { } facing) continue;
            sum += Math.Min((from + facing) / pixelsPerEm, MostCounted);
            rows++;
        }
        return rows == 0 ? (0, 0) : (sum / rows, least);
    }

    /// <summary>Free pixels at both sides of a letter, row by row; none where a row has no ink.</summary>
    private sealed class Profile
    {
        public const int Rows = 128;
        private const int Baseline = 90;

        public Profile(DistanceField field, float advance, float edge)
        {
            for (int y = 0; y < field.Height; y++)
            {
                int row = Baseline + field.Top + y;
                if (row is < 0 or >= Rows) continue;
                var pixels = field.Pixels.AsSpan(y * field.Width, field.Width);
                int first = pixels.IndexOfAnyInRange((byte)edge, byte.MaxValue),
                    last = pixels.LastIndexOfAnyInRange((byte)edge, byte.MaxValue);
                if (first < 0) continue;
                Left[row] = field.Left + first;
                Right[row] = advance - (field.Left + last + 1);
            }
        }

        public float?[] Left { get; } = new float?[Rows];

        public float?[] Right { get; } = new float?[Rows];
    }
}
