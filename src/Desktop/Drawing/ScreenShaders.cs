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

    public const string Copy = Picture + """
        void main() {
            result = texture(picture, at) * tint;
        }
        """;

    public const string Grey = Picture + """
        uniform float grey;

        void main() {
            vec4 c = texture(picture, at);
            vec3 plain = mix(vec3(0.10, 0.09, 0.20), vec3(0.74, 0.76, 0.88), dot(c.rgb, vec3(0.30, 0.55, 0.15)) * 0.92);
            result = vec4(mix(c.rgb, plain, grey), c.a) * tint;
        }
        """;

    /// <summary>Nine neighbours in one direction, read in pairs.</summary>
    public const string Blur = Picture + """
        uniform vec2 stride;

        void main() {
            vec4 c = texture(picture, at) * 0.227;
            c += (texture(picture, at + stride * 1.385) + texture(picture, at - stride * 1.385)) * 0.316;
            c += (texture(picture, at + stride * 3.231) + texture(picture, at - stride * 3.231)) * 0.0705;
            result = c * tint;
        }
        """;

    /// <summary>Fifteen places with their weights.</summary>
    public const string Weighted = Picture + """
        uniform vec4 samples[15];

        void main() {
            vec4 c = vec4(0.0);
            for (int i = 0; i < 15; i++)
                c += texture(picture, at + samples[i].xy) * (samples[i].z + samples[i].w);
            result = c * tint;
        }
        """;

    public const string Sky = "#version 330\n" + MeshShaders.Air + """
        in vec2 at;
        uniform vec3 forward;
        uniform vec3 right;
        uniform vec3 up;
        uniform vec3 top;
        uniform vec3 middle;
        uniform vec3 toMoon;
        uniform float moon;
        uniform float stars;
        out vec4 result;
        float luck(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }

        float cloud(vec2 p) {
            vec2 i = floor(p), f = fract(p);
            f = f * f * (3.0 - 2.0 * f);
            return mix(mix(luck(i), luck(i + vec2(1, 0)), f.x), mix(luck(i + vec2(0, 1)), luck(i + vec2(1, 1)), f.x), f.y);
        }

        void main() {
            vec2 u = at * 2.0 - 1.0;
            vec3 d = normalize(forward + right * u.x + up * u.y);
            float high = max(d.y, 0.0);
            vec3 c = mix(airTowards(d), middle, smoothstep(0.0, 0.26, high));
            c = mix(c, top, smoothstep(0.16, 0.75, high));
            float bright = max(dot(d, toGlow), 0.0);
            if (moon > 0.0) {
                float away = acos(clamp(dot(d, toMoon), -1.0, 1.0));
                vec3 across = normalize(cross(toMoon, vec3(0, 1, 0)));
                vec2 q = vec2(dot(d, across), dot(d, cross(across, toMoon))) / moon;
                float spots = cloud(q * 2.3 + 4.0) * 0.6 + cloud(q * 5.0 + 1.0) * 0.4;
                vec3 face = mix(vec3(1.0, 0.80, 0.84), vec3(1.0, 0.95, 0.90), smoothstep(0.25, 0.7, spots + q.y * 0.25));
                c += fogGlow * 0.42 * exp(-max(away - moon, 0.0) * 7.0);
                c = mix(c, mix(face, c, 0.18 + 0.5 * smoothstep(0.2, -1.1, q.y)), smoothstep(moon, moon - 0.0025, away));
            } else {
                c += fogGlow * (pow(bright, 40.0) * 0.14 + pow(bright, 7.0) * 0.05);
            }
            vec2 round = vec2(atan(d.x, d.z), d.y);
            if (stars > 0.0) {
                vec2 p = round * vec2(26.0, 30.0), i = floor(p), f = fract(p) - 0.2 - 0.6 * vec2(luck(i + 3.0), luck(i + 7.0));
                c += vec3(1.0, 0.92, 1.0) * step(0.8, luck(i)) * smoothstep(0.09, 0.0, length(f)) * (0.4 + 0.6 * luck(i + 1.0)) * smoothstep(0.1, 0.5, d.y) * stars;
            }
            float bands = cloud(round * vec2(3.2, 13.0)) * 0.6 + cloud(round * vec2(7.0, 26.0) + 3.0) * 0.4;
            bands = smoothstep(0.55, 0.80, bands) * smoothstep(0.03, 0.14, d.y) * smoothstep(0.85, 0.35, d.y);
            result = vec4(mix(c, mix(c, mix(fogGlow, vec3(1.0), 0.45), 0.6), bands * 0.62), 1.0);
        }
        """;

    private const string Picture = """
        #version 330
        in vec2 at;
        uniform sampler2D picture;
        uniform vec4 tint;
        out vec4 result;

        """;
}
