/*
 * Copies a picture and fades out whatever lies outside the ellipse that touches its edges, leaving
 * the source unchanged.
 */
namespace Noxa;

/// <summary>People's pictures come square, and every frame of the game is round.</summary>
internal static class RoundPicture
{
    public static Texture ToRoundTexture(this Picture square)
    {
        var round = new Picture(square.Width, square.Height);
        float radiusX = square.Width / 2f, radiusY = square.Height / 2f;
        for (int y = 0, i = 0; y < square.Height; y++)
        {
            for (int x = 0; x < square.Width; x++)
            {
                float fromMiddle = float.Hypot((x + 0.5f) / radiusX - 1, (y + 0.5f) / radiusY - 1);
                // Softens the rim over about one pixel: with radius 32, a distance of 0.984 gives
                // (1 - 0.984) * 32, about half.
                float cover = Math.Clamp((1 - fromMiddle) * radiusX, 0, 1);
                // Scales all four bytes of the pixel, not one alone.
                for (int end = i + 4; i < end; i++) round.Pixels[i] = (byte)(square.Pixels[i] * cover);
            }
        }
        return round.ToTexture();
    }
}
