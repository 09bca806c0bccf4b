/*
 * Holds an answer as finished bytes with its type and status, so that Routes can keep it and give
 * a repeated call the same one.
 */
using System.Text;
using System.Text.Json;

namespace Noxa.Server;

/// <summary>What goes back over the wire.</summary>
public sealed record Response(byte[] Body, string ContentType, int Status = 200)
{
    public string? SetCookie { get; init; }

    public static Response Json(object value, int status = 200) =>
        new(JsonSerializer.SerializeToUtf8Bytes(value, Formats.Wire), "application/json", status);

    public static Response Text(string text) => new(Encoding.UTF8.GetBytes(text), "text/plain; charset=utf-8");

    public static Response Png(byte[] picture) => new(picture, "image/png");

    /// <summary>
    /// Error(404, "x") becomes {"error":"x"} with status 404.
    /// </summary>
    public static Response Error(int status, string reason) => Json(new { error = reason }, status);
}
