using System.Globalization;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>The number by which the server knows a player. 0 until it has given one.</summary>
public readonly record struct PlayerId(long Id)
{
    private const int GroupLength = 4;
    private const int CheckedDigits = 6;

    /// <summary>Spreads neighbouring players over the numbers that support reads. The support tool divides by the same number.</summary>
    private const long SupportMultiplier = 7919;

    public long Id { get; } = Math.Max(0, Id);

    public static PlayerId Invalid => default;

    public bool IsValid => Id > 0;

    /// <summary>What the player reads out to support: a check number and the id, in groups of four digits.</summary>
    public static string GenerateSupportId(PlayerId userId, string key)
    {
        string product = unchecked(userId.Id * SupportMultiplier).ToString(CultureInfo.InvariantCulture);
        string padded = new string('0', GroupLength - product.Length % GroupLength) + product;
        string digest = CryptoHelper.GetSHA256(HangulUtil.UnpackHangul(key) + padded);
        int check = int.Parse(digest.AsSpan(0, CheckedDigits), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        string digits = check.ToString("D8", CultureInfo.InvariantCulture) + padded;
        return string.Join('-', digits.Chunk(GroupLength).Select(group => new string(group)));
    }

    public override string ToString() => Id.ToString(CultureInfo.InvariantCulture);

    public static bool operator <(PlayerId a, PlayerId b) => a.Id < b.Id;

    public static bool operator >(PlayerId a, PlayerId b) => a.Id > b.Id;

    public static explicit operator long(PlayerId id) => id.Id;

    public static explicit operator PlayerId(long id) => new(id);
}
