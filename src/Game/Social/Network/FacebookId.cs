namespace Noxa;

/// <summary>A person in the social network; none for players who are not connected.</summary>
public readonly record struct FacebookId
{
    public FacebookId(string? id) => Id = id is null or "" or "null" ? null : id;

    public static FacebookId Invalid => default;

    public string? Id { get; }

    public bool IsValid => Id is not null;

    public override string? ToString() => Id;

    public static implicit operator string?(FacebookId id) => id.Id;

    public static explicit operator FacebookId(string? id) => new(id);
}
