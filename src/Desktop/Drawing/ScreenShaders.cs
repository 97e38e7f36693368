namespace Desktop.Drawing;

/// <summary>Shaders that fill a whole picture.</summary>
internal static class ScreenShaders
{
    /// <summary>One triangle that covers everything.</summary>
    public const string Vertex = """
        #version 330
        layout(location = 0) in vec2 corner;
        out vec2 at;

        void main() {
            at = corner * 0.5 + 0.5;
            gl_Position = vec4(corner, 1.0, 1.0);
        }
        """;

    public const string Copy = """
        #version 330
        in vec2 at;
        uniform sampler2D picture;
        out vec4 result;

        void main() {
            result = texture(picture, at);
        }
        """;
}
