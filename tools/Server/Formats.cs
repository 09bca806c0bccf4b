using System.Text.Json;
using System.Text.Json.Serialization;

namespace Noxa.Server;

/// <summary>The server reads and writes JSON with other code than the game, so that the two can't agree on a mistake.</summary>
internal static class Formats
{
    public static readonly JsonSerializerOptions Wire = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };
}
