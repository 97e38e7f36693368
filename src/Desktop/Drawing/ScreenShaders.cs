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

    public const string Covered = """
        #version 330
        in vec2 at;
        uniform sampler2D picture;
        uniform sampler2D over;
        out vec4 result;

        void main() {
            vec4 c = texture(over, at);
            result = vec4(c.rgb + texture(picture, at).rgb * (1.0 - c.a), 1.0);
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

    /// <summary>Nine neighbours all round.</summary>
    public const string Soften = Picture + """
        uniform vec2 stride;

        void main() {
            vec2 x = vec2(stride.x, 0.0), y = vec2(0.0, stride.y);
            vec4 beside = texture(picture, at - x) + texture(picture, at + x) + texture(picture, at - y) + texture(picture, at + y);
            vec4 corners = texture(picture, at - x - y) + texture(picture, at + x - y) + texture(picture, at - x + y) + texture(picture, at + x + y);
            result = texture(picture, at) * 0.25 + beside * 0.125 + corners * 0.0625;
        }
        """;

    /// <summary>Air, clouds, moon and stars; it is drawn only where nothing stands before it.</summary>
    public static string Sky(bool hasMoon, bool hasStars) =>
        $"#version 330\n{(hasMoon ? "#define MOON\n" : "")}{(hasStars ? "#define STARS\n" : "")}" + MeshShaders.Air + GreyTone.Function + """
        in vec2 at;
        uniform sampler2D noise;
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

        void main() {
            vec2 u = at * 2.0 - 1.0;
            vec3 d = normalize(forward + right * u.x + up * u.y);
            float high = max(d.y, 0.0);
            vec3 c = mix(airTowards(d), middle, smoothstep(0.0, 0.26, high));
            c = mix(c, top, smoothstep(0.16, 0.75, high));
        #ifdef MOON
            float away = acos(clamp(dot(d, toMoon), -1.0, 1.0));
            vec3 across = normalize(cross(toMoon, vec3(0, 1, 0)));
            vec2 q = vec2(dot(d, across), dot(d, cross(across, toMoon))) / moon;
            float spots = texture(noise, q * 0.29 + 0.5).g;
            vec3 face = mix(vec3(1.0, 0.80, 0.84), vec3(1.0, 0.95, 0.90), smoothstep(0.25, 0.7, spots + q.y * 0.25));
            c += fogGlow * 0.42 * exp(-max(away - moon, 0.0) * 7.0);
            c = mix(c, mix(face, c, 0.18 + 0.5 * smoothstep(0.2, -1.1, q.y)), smoothstep(moon, moon - 0.0025, away));
        #else
            float bright = max(dot(d, toGlow), 0.0), twice = bright * bright, four = twice * twice, eight = four * four, many = eight * eight;
            c += fogGlow * (many * many * eight * 0.14 + four * twice * bright * 0.05);
        #endif

            // Whole turns of the picture, so that it has no seam.
            vec2 round = vec2(atan(d.x, d.z) * 0.1591549, d.y);
        #ifdef STARS
            vec2 p = round * vec2(163.0, 30.0), i = floor(p), f = fract(p) - 0.2 - 0.6 * vec2(luck(i + 3.0), luck(i + 7.0));
            c += vec3(1.0, 0.92, 1.0) * step(0.8, luck(i)) * smoothstep(0.09, 0.0, length(f)) * (0.4 + 0.6 * luck(i + 1.0)) * smoothstep(0.1, 0.5, d.y) * stars;
        #endif
            float bands = textureLod(noise, round * vec2(3.0, 1.7), 0.0).r;
            bands = smoothstep(0.55, 0.80, bands) * smoothstep(0.03, 0.14, d.y) * smoothstep(0.85, 0.35, d.y);
            result = vec4(greyed(mix(c, mix(c, mix(fogGlow, vec3(1.0), 0.45), 0.6), bands * 0.62)), 1.0);
        }
        """;

    /// <summary>Where each place of the picture lies in a wide one, and its way through the map of shadows.</summary>
    public const string KeptVertex = """
        #version 330
        layout(location = 0) in vec2 corner;
        uniform vec3 eye;
        uniform vec3 forward;
        uniform vec3 right;
        uniform vec3 up;
        uniform vec3 wideForward;
        uniform vec3 wideRight;
        uniform vec3 wideUp;
        uniform mat4 toMovingShadow;
        out vec3 there;
        out vec3 shadowWay;
        flat out vec3 shadowEye;

        void main() {
            vec3 way = forward + right * corner.x + up * corner.y;
            there = vec3(dot(way, wideRight), dot(way, wideUp), dot(way, wideForward));
            shadowWay = mat3(toMovingShadow) * way * 0.5;
            shadowEye = (toMovingShadow * vec4(eye, 1.0)).xyz * 0.5 + 0.5;
            gl_Position = vec4(corner, 1.0, 1.0);
        }
        """;

    /// <summary>Takes the part of a wide picture that is seen now, with its depth, and darkens what lies in the shadow of something that moves.</summary>
    public const string Kept = "#version 330\n#define COARSE\n" + MeshShaders.Shadow + GreyTone.Function + """
        in vec3 there;
        in vec3 shadowWay;
        flat in vec3 shadowEye;
        uniform sampler2D picture;
        uniform sampler2D depth;
        uniform vec2 range;
        out vec4 result;

        void main() {
            float nearer = 1.0 / there.z;
            vec2 place = there.xy * nearer * 0.5 + 0.5;
            vec3 c = texture(picture, place).rgb;
            float d = texture(depth, place).r;
            float ahead = range.x * range.y / (range.y - d * (range.y - range.x)) * nearer;
            c *= mix(vec3(0.60, 0.58, 0.80), vec3(1.0), sunThrough(movingShadow, shadowEye + shadowWay * ahead, 0.0012));
            if (grey > 0.0)
                c = greyed(c);
            result = vec4(c, 1.0);
            gl_FragDepth = d >= 1.0 ? 1.0 : min(mix(range.y / (range.y - range.x), d, there.z), 1.0);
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
