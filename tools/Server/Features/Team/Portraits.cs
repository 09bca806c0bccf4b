/*
 * Serves the avatars, which are SVG drawings embedded in the assembly and painted as PNG images.
 * Other features use Has to check a name and Png to get the image, for instance for the pictures
 * of the social network.
 */
using System.Security.Cryptography;
using SkiaSharp;
using Svg.Skia;

namespace Noxa.Server;

/// <summary>The faces that players can choose from.</summary>
public sealed class Portraits : Feature
{
    private const int Pixels = 128;

    /// <summary>
    /// The resource "fox.svg" is found under "fox.png". Each picture is painted when first asked
    /// for and then kept.
    /// </summary>
    private static readonly SortedDictionary<string, Lazy<byte[]>> Pictures = new(
        typeof(Portraits).Assembly.GetManifestResourceNames().Where(name => name.EndsWith(".svg", StringComparison.Ordinal))
            .ToDictionary(name => Path.ChangeExtension(name, ".png"), name => new Lazy<byte[]>(() => Paint(name))));

    public string BaseUrl => Realm.Url + "avatars/";

    public static bool Has(string name) => Pictures.ContainsKey(name);

    /// <param name="name">Such as "fox.png".</param>
    public static byte[] Png(string name) => Pictures.GetValueOrDefault(name)?.Value ?? throw Refusal.Unknown("There is no such avatar.");

    public override void Map(Routes routes)
    {
        routes.Get("avatars/{name}", call => Response.Png(Png(call.Text("name"))));
        routes.Api("api/avatars", call =>
        {
            call.Answer["baseUrl"] = BaseUrl;
            // The mark comes from the image's content, so it changes only with the picture.
            // Listing needs the bytes of all pictures and paints those still missing.
            call.Answer["avatars"] =
                Pictures.Keys.Select(name => new { name, modified = Convert.ToHexString(SHA256.HashData(Png(name)))[..8] });
        });
    }

    private static byte[] Paint(string resource)
    {
        using var source = typeof(Portraits).Assembly.GetManifestResourceStream(resource)!;
        using var svg = new SKSvg();
        using var surface = SKSurface.Create(new SKImageInfo(Pixels, Pixels));
        // The drawing is not scaled, so whatever lies beyond 128 by 128 pixels is cut off.
        surface.Canvas.DrawPicture(svg.Load(source));
        using var image = surface.Snapshot();
        using var png = image.Encode();
        return png.ToArray();
    }
}
