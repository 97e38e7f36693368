namespace Desktop.Drawing;

/// <summary>Particles, ribbons, flat pictures: light and smoke mix freely in one drawing.</summary>
internal static class QuadShaders
{
    public const string Vertex = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 coordinates;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 glow;
        uniform mat4 toClip;
        out vec2 at;
        out vec4 tone;
        out float adds;

        void main() {
            at = coordinates;
            tone = color;
            adds = glow.x;
            gl_Position = toClip * vec4(position, 1.0);
        }
        """;

    public const string Fragment = """
        #version 330
        in vec2 at;
        in vec4 tone;
        in float adds;
        uniform sampler2D picture;
        out vec4 result;

        void main() {
            vec4 c = texture(picture, at);
            result = vec4(c.rgb * tone.rgb, c.a * (1.0 - adds)) * tone.a;
        }
        """;
}
