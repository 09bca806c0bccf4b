namespace Noxa.Engine;

internal static class ShaderSource
{
    public const string Corners = """
        #version 330 core
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 texel;
        layout(location = 2) in vec4 tint;
        layout(location = 3) in vec4 light;
        uniform vec4 toCard;
        out vec2 at;
        out vec4 colour;
        flat out vec4 extra;
        void main() {
            gl_Position = vec4(place * toCard.xy + toCard.zw, 0.0, 1.0);
            at = texel;
            colour = tint;
            extra = light;
        }
        """;

    /// <summary>Sprites and meshes: tinted, greyed and lit, all in premultiplied colours.</summary>
    public const string Pictures = """
        #version 330 core
        uniform sampler2D page;
        in vec2 at;
        in vec4 colour;
        flat in vec4 extra;
        out vec4 result;
        void main() {
            result = texture(page, at) * colour;
            float grey = dot(result.rgb, vec3(0.299, 0.587, 0.114));
            result.rgb = mix(result.rgb, vec3(grey), extra.a);
            result.rgb += extra.rgb * result.a;
        }
        """;

    /// <summary>Backdrops, as they are: without mixing, which spares a software renderer a sixth of the frame.</summary>
    public const string Copies = """
        #version 330 core
        uniform sampler2D page;
        in vec2 at;
        out vec4 result;
        void main() {
            result = texture(page, at);
        }
        """;

    /// <summary>
    /// Text: what lies within a distance of the outline is filled. The first extra byte is that distance on the page's scale, the
    /// second softens the edge beyond the display's own pixel. The third is how soft it is at least: on both sides of a stroke as thin as
    /// a pixel the distance is the same, and between hard edges such a stroke would be lost.
    /// </summary>
    public const string Distances = """
        #version 330 core
        uniform sampler2D page;
        in vec2 at;
        in vec4 colour;
        flat in vec4 extra;
        out vec4 result;
        void main() {
            float found = texture(page, at).r;
            float blur = max(max(fwidth(found) * 0.7, extra.b), 0.001) + extra.g;
            result = colour * smoothstep(extra.r - blur, extra.r + blur, found);
        }
        """;
}
