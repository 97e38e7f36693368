namespace Desktop.Drawing;

/// <summary>The soft toon look of creatures, people and things. The content tool draws their portraits by the same rules.</summary>
internal static class ModelShaders
{
    private static readonly string Constants = $"""
        #version 330
        #define BONES {GpuModel.MostBones}
        #define PARTS {GpuModel.MostParts}

        """;

    private const string Corner = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 normal;
        layout(location = 2) in vec3 paint;
        layout(location = 3) in vec4 bones;
        layout(location = 4) in vec4 weights;
        layout(location = 5) in vec2 part;
        uniform vec4 skin[3 * BONES];
        uniform vec4 paints[4 * PARTS];
        uniform mat4 toClip;
        uniform float modelHeight;
        uniform vec2 outline;

        // Share of the way to the eye by which the depth is moved.
        uniform float nearer;

        #ifdef SMALL
        #define TO_PIXELS
        #define TO_PIXELS_EVENLY
        out vec4 color;
        #else
        #define TO_PIXELS out
        #define TO_PIXELS_EVENLY flat out
        uniform vec3 eye;
        #endif
        TO_PIXELS vec3 place;
        TO_PIXELS vec3 facing;
        TO_PIXELS vec3 mask;
        TO_PIXELS vec2 shadeHeight;
        TO_PIXELS_EVENLY vec4 paint0;
        TO_PIXELS_EVENLY vec4 paint1;
        TO_PIXELS_EVENLY vec4 paint2;
        TO_PIXELS_EVENLY vec4 paint3;

        """;

    /// <summary>Bones take the place at rest to the world. An outline is the body blown up by a width on the screen.</summary>
    private const string CornerMain = """
        void main() {
        #ifdef SMALL
            int strongest = int(bones.x) * 3;
            vec4 rows[3] = vec4[3](skin[strongest], skin[strongest + 1], skin[strongest + 2]);
        #else
            vec4 rows[3] = vec4[3](vec4(0.0), vec4(0.0), vec4(0.0));
            for (int i = 0; i < 4; i++) {
                int bone = int(bones[i]) * 3;
                for (int k = 0; k < 3; k++)
                    rows[k] += skin[bone + k] * weights[i];
            }
        #endif
            vec4 rest = vec4(position, 1.0);
            place = vec3(dot(rows[0], rest), dot(rows[1], rest), dot(rows[2], rest));
            facing = normalize(vec3(dot(rows[0].xyz, normal.xyz), dot(rows[1].xyz, normal.xyz), dot(rows[2].xyz, normal.xyz)));
            mask = paint;
            shadeHeight = vec2(normal.w, clamp(position.y / modelHeight, 0.0, 1.0));
            int first = int(part.x) * 4;
            paint0 = paints[first];
            paint1 = paints[first + 1];
            paint2 = paints[first + 2];
            paint3 = paints[first + 3];
            gl_Position = toClip * vec4(place, 1.0);
            if (outline.x > 0.0) {
                vec4 ahead = toClip * vec4(place + facing * (0.01 * length(rows[0].xyz)), 1.0);
                vec2 side = (ahead.xy / ahead.w - gl_Position.xy / gl_Position.w) / outline;
                float length = length(side);
                gl_Position.xy += side / max(length, 1e-5) * min(length * 4.0, 1.0) * outline * gl_Position.w;
            }
            if (nearer != 0.0) {
                vec4 moved = toClip * vec4(mix(place, eye, nearer), 1.0);
                gl_Position.z = moved.z / moved.w * gl_Position.w;
            }
        #ifdef SMALL
            color = shown();
        #endif
        }
        """;

    public static readonly string Vertex = Constants + Corner + CornerMain;

    private const string Air = """
        uniform vec3 eye;
        uniform vec3 fog;
        uniform vec2 fogRange;

        // Creatures keep most of their colour: they are what the player looks for.
        vec3 fogged(vec3 c, vec3 place) {
            float f = clamp((distance(place, eye) - fogRange.x) / (fogRange.y - fogRange.x), 0.0, 1.0);
            return mix(c, fog, f * f * 0.6);
        }

        """;

    /// <summary>What a game changes while it runs. Ice and burning cost much, so only those who need them have them.</summary>
    private const string Looks = GreyTone.Function + """
        uniform vec4 tint;
        uniform vec3 added;
        uniform float ice;
        uniform float burnt;
        uniform vec3 ember;
        uniform float glow;
        float luck(vec3 p) { return fract(sin(dot(p, vec3(127.1, 311.7, 74.7))) * 43758.5453); }

        float cloud(vec3 p) {
            vec3 i = floor(p), f = fract(p);
            f = f * f * (3.0 - 2.0 * f);
            vec4 near = vec4(luck(i), luck(i + vec3(1, 0, 0)), luck(i + vec3(0, 1, 0)), luck(i + vec3(1, 1, 0)));
            vec4 far = vec4(luck(i + vec3(0, 0, 1)), luck(i + vec3(1, 0, 1)), luck(i + vec3(0, 1, 1)), luck(i + vec3(1, 1, 1)));
            vec4 both = mix(near, far, f.z);
            return mix(mix(both.x, both.y, f.x), mix(both.z, both.w, f.x), f.y);
        }

        vec3 looked(vec3 c, float facingEye) {
        #ifdef CHANGES
            if (ice > 0.0) {
                float bright = dot(c, vec3(0.3, 0.55, 0.15));
                vec3 frozen = mix(vec3(0.07, 0.25, 0.64), vec3(0.26, 0.64, 0.96), smoothstep(0.08, 0.55, bright));
                frozen = mix(frozen, vec3(0.80, 0.97, 1.0), smoothstep(0.62, 1.0, bright));
                float frost = cloud(place * 5.0) * 0.6 + cloud(place * 13.0) * 0.4;
                frozen = mix(frozen, vec3(0.92, 0.99, 1.0), smoothstep(0.60, 0.70, frost + max(facing.y, 0.0) * 0.26) * 0.85);
                frozen += vec3(0.4, 0.7, 1.0) * smoothstep(0.55, 0.95, 1.0 - facingEye) * 0.45;
                c = mix(c, frozen, ice);
            }
        #endif
            c = c * tint.rgb + added;
            c = greyed(c);
        #ifdef CHANGES
            // From the feet up, so that the face stays longest.
            if (burnt > 0.0) {
                float left = shadeHeight.y * 0.74 + cloud(place * 5.0) * 0.28 - burnt * 1.04;
                if (left < 0.0)
                    discard;
                c = mix(c, mix(ember, vec3(1.0), smoothstep(0.07, 0.0, left)), smoothstep(0.16, 0.0, left));
                c += ember * 0.3 * smoothstep(0.55, 0.0, left);
            }
        #endif
            return c;
        }

        """;

    private const string Inputs = """
        in vec3 place;
        in vec3 facing;
        in vec3 mask;
        in vec2 shadeHeight;
        flat in vec4 paint0;
        flat in vec4 paint1;
        flat in vec4 paint2;
        flat in vec4 paint3;
        out vec4 result;

        """;

    /// <summary>Two tones with a warm border, violet creases, a rim from the sky, a highlight.</summary>
    private const string BodyLook = """
        uniform vec3 toSun;
        uniform vec3 sky;
        uniform vec3 right;

        vec3 painted() {
        #ifdef SMALL
            float light = 0.01, dark = 0.01;
        #else
            float light = fwidth(mask.x) * 0.8 + 0.002, dark = fwidth(mask.y) * 0.8 + 0.0015;
        #endif
            vec3 c = paint0.rgb * mix(vec3(0.90, 0.88, 0.98), vec3(1.04), shadeHeight.y);
            c = mix(c, paint3.rgb, clamp(mask.z, 0.0, 1.0));
            c = mix(c, paint1.rgb, smoothstep(-light, light, mask.x));
            return mix(c, paint2.rgb, smoothstep(-dark, dark, mask.y));
        }

        #ifdef OUTLINE
        vec4 shown() {
            vec3 b = painted();
            vec3 line = paint1.w > 0.5 ? paint0.rgb * vec3(0.72, 0.45, 0.45) : b * b * 0.42 + vec3(0.035, 0.01, 0.06);
            return vec4(fogged(looked(line, 1.0), place), tint.a);
        }
        #else
        vec4 shown() {
            vec3 n = normalize(facing), toEye = normalize(eye - place);
            float facingEye = clamp(dot(n, toEye), 0.0, 1.0);
            if (paint1.w > 0.5) {
                vec3 shining = mix(paint0.rgb, paint1.rgb, smoothstep(0.25, 0.95, pow(facingEye, 1.3)));
                shining = mix(shining, paint2.rgb, clamp(mask.z, 0.0, 1.0)) * (1.0 + 0.12 * glow);
                return vec4(looked(shining, facingEye), tint.a);
            }
            vec3 b = painted();
            float gloss = paint0.w, shade = shadeHeight.x;
            float sun = dot(n, toSun) * 0.5 + 0.5, lit = smoothstep(0.40, 0.62, sun * mix(0.72, 1.0, shade));
            float bright = dot(b, vec3(0.3, 0.59, 0.11));
            vec3 strong = clamp(mix(vec3(bright), b, 1.18), 0.0, 1.0);
            vec3 dim = strong * mix(vec3(0.66, 0.58, 0.78), vec3(0.70, 0.70, 0.92), smoothstep(0.70, 0.95, bright)) + vec3(0.015, 0.0, 0.04);
            vec3 c = mix(dim, b, lit) + b * vec3(0.22, 0.07, 0.02) * (lit * (1.0 - lit) * 1.6);
            c *= mix(vec3(0.50, 0.42, 0.62), vec3(1.0), smoothstep(0.0, 0.85, shade));
            c += b * 0.10 * smoothstep(0.72, 1.0, sun) + sky * b * 0.16 * max(-n.y, 0.0);
            float rim = smoothstep(0.60, 0.86, 1.0 - facingEye) * smoothstep(-0.15, 0.75, n.y * 0.55 + dot(n, right) * 0.55 + 0.1);
            c = mix(c, mix(b, vec3(1.0), 0.62) * mix(vec3(1.0), sky, 0.35), rim * 0.62 * shade);
            float shine = pow(max(dot(n, normalize(toSun + toEye)), 0.0), mix(18.0, 90.0, gloss));
            c += vec3(1.0, 0.97, 0.92) * smoothstep(0.35, 0.75, shine) * gloss * 0.75 + paint1.rgb * glow * 0.12;
            return vec4(fogged(looked(c, facingEye), place), tint.a);
        }
        #endif

        """;

    private const string BodyMain = """
        void main() { result = shown(); }
        """;

    /// <summary>The light was worked out at the corners, which lie only a few pixels apart.</summary>
    public const string SmallBody = """
        #version 330
        in vec4 color;
        out vec4 result;
        void main() { result = color; }
        """;

    /// <summary>Eyes, mouths, blush and marks from the numbers of a decal and of the face.</summary>
    private const string FaceMain = """
        uniform float lids;
        uniform float mouth;
        uniform float mood;
        float inside(float edge, float away) { return smoothstep(edge, -edge, away); }

        vec4 eyeAt(vec2 u, float a) {
            vec3 iris = paint0.rgb, lid = paint2.rgb, dark = iris * 0.16 + vec3(0.05, 0.02, 0.07);
            float size = paint3.x, slit = paint3.y, r = length(u);
            if (lids < 0.5) {
                float line = u.y + 0.25 - 0.36 * u.x * u.x;
                return vec4(dark, inside(a, abs(line) - 0.1) * inside(a, abs(u.x) - 0.86));
            }
            vec3 c = paint1.rgb * mix(vec3(0.74, 0.74, 0.90), vec3(1.0), smoothstep(0.75, 0.1, u.y));
            vec2 d = u - vec2(-0.09, 0.01);
            float radius = 0.8 * size, q = length(d * vec2(1.06, 0.94));
            vec3 ring = mix(iris * 0.5, iris * 1.12 + 0.06, smoothstep(0.45, -0.62, d.y));
            ring = mix(ring, min(iris * 1.5 + 0.22, vec3(1.0)), inside(0.16, length((d + vec2(0.0, 0.42 * size)) * vec2(0.85, 1.5)) - 0.26 * size) * 0.85);
            ring = mix(ring, dark, smoothstep(radius * 0.84 - a, radius * 0.90 + a, q));
            float pupil = length(d * vec2(mix(1.1, 2.9, slit), mix(0.92, 0.72, slit))) - 0.4 * size;
            ring = mix(ring, dark * 0.75, inside(a * 1.4, pupil));
            c = mix(c, ring, inside(a, q - radius));
            vec2 h = paint1.w > 0.5 ? vec2(-d.x, d.y) : d;
            c = mix(c, vec3(1.0), inside(a, length((h - vec2(-0.24, 0.33)) * vec2(1.0, 0.9)) - 0.225));
            c = mix(c, vec3(1.0), inside(a, length(h - vec2(0.27, -0.30)) - 0.1) * 0.9);
            float rim = r - (0.93 - 0.13 * smoothstep(-0.1, 0.9, u.y));
            c = mix(c, mix(dark, lid * vec3(0.72, 0.50, 0.48), paint2.w * smoothstep(0.15, -0.35, u.y)), inside(a, -rim));
            float lidLine = mix(-0.62, 1.25, lids) - paint3.w * lids - (mood + paint3.z) * (0.80 - 0.62 * u.x) * lids - 0.22 * u.x * u.x * (lids - 0.4);
            float above = u.y - lidLine;
            c = mix(c, lid * mix(0.86, 1.0, smoothstep(0.0, 0.6, above)), inside(a, -above));
            c = mix(c, dark, inside(a, abs(above + 0.02) - 0.085));
            return vec4(c, inside(a, r - 0.985));
        }

        vec4 mouthAt(vec2 u, float a) {
            vec3 lips = paint0.rgb;
            float smile = paint3.x, open = max(paint3.y, mouth), teeth = paint3.z, x = u.x / 0.86;
            float top = smile * (0.28 - 0.55 * (1.0 - x * x)) + (teeth > 1.5 ? 0.1 * abs(sin(x * 3.14159)) : 0.0);
            float bottom = top - open * 1.15 * sqrt(max(0.0, 1.0 - x * x));
            float alpha = inside(a, max(abs(u.y - top) - 0.075, abs(x) - 1.0));
            if (open <= 0.02)
                return vec4(lips, alpha);
            float hole = max(max(u.y - top, bottom - u.y), abs(x) - 1.0);
            float tongue = length((u - vec2(0.0, top - open * 1.05)) * vec2(1.0, 1.5)) - 0.42 * sqrt(open);
            vec3 c = mix(lips * 0.62, paint1.rgb, inside(a, tongue) * 0.95);
            if (teeth > 0.5 && teeth < 1.5) {
                float fang = abs(abs(x) - 0.55) - 0.13 * (1.0 - clamp((top - u.y) / 0.32, 0.0, 1.0));
                c = mix(c, vec3(1.0), inside(a, max(fang, top - u.y - 0.32)));
            }
            float line = inside(a, abs(hole) - 0.05);
            return vec4(mix(c, lips * 0.7, line), max(alpha, max(inside(a, hole), line)));
        }

        float star(vec2 q) {
            const float fifth = 6.2831853 / 5.0;
            float angle = mod(atan(q.x, q.y) + fifth * 0.5, fifth) - fifth * 0.5;
            vec2 e = length(q) * vec2(cos(angle), abs(sin(angle)));
            vec2 tip = vec2(1.0, 0.0), side = 0.5 * vec2(cos(fifth * 0.5), sin(fifth * 0.5)) - tip;
            return ((e.x - tip.x) * side.y - (e.y - tip.y) * side.x) / length(side);
        }

        vec4 markAt(vec2 u, float a) {
            vec2 q = u * 1.12, e = abs(q);
            int shape = int(paint3.x + 0.5);
            float away;
            if (shape == 0)
                away = length(q) - 1.0;
            else if (shape == 1)
                away = max(q.y > 0.0 ? length(q) - 1.0 : max(e.x - 1.0, -q.y - 1.0), -q.y - 0.95);
            else if (shape == 2)
                away = (e.x * 1.55 + e.y - 1.0) * 0.62;
            else if (shape == 3)
                away = star(q);
            else if (shape == 4)
                away = length(vec2(e.x, (q.y + 0.15 - 0.62 * sqrt(e.x + 0.02)) * 1.15)) - 0.72;
            else
                away = max(length(q) - 1.0, 0.8 - length(q - vec2(0.42, 0.18)));
            vec3 c = mix(paint0.rgb, paint1.rgb, smoothstep(-0.75, -0.12, away));
            return vec4(mix(c, paint2.rgb, inside(a, -(away + 0.14))), inside(a, away));
        }

        void main() {
            vec2 u = mask.xy;
            float a = length(fwidth(u)) * 0.7;
            int kind = int(paint0.w + 0.5);
            vec4 c = kind == 0 ? eyeAt(u, a) : kind == 1 ? mouthAt(u, a) : kind == 2 ? vec4(paint0.rgb, 0.5 * smoothstep(1.0, 0.25, length(u))) : markAt(u, a);
            if (c.a < 0.01)
                discard;
            result = vec4(fogged(looked(c.rgb, 0.9), place), c.a * tint.a);
        }
        """;

    /// <summary>Only the depth counts: for shadows.</summary>
    public const string Nothing = """
        #version 330
        void main() { }
        """;

    /// <summary>One colour, without light.</summary>
    public const string Flat = """
        #version 330
        uniform vec4 color;
        out vec4 result;

        void main() { result = color; }
        """;

    public static string Body(bool changes) => Constants + Defined("CHANGES", changes) + Inputs + Air + Looks + BodyLook + BodyMain;

    public static string Outline(bool changes) => Constants + Defined("CHANGES", changes) + Defined("OUTLINE", true) + Inputs + Air + Looks + BodyLook + BodyMain;

    public static string Face(bool changes) => Constants + Defined("CHANGES", changes) + Inputs + Air + Looks + FaceMain;

    /// <summary>For pictures of a few dozen pixels: each corner hangs on one bone and brings its finished colour.</summary>
    public static string SmallVertex(bool isOutline) =>
        Constants + Defined("SMALL", true) + Defined("OUTLINE", isOutline) + Corner + Air + Looks + BodyLook + CornerMain;

    private static string Defined(string name, bool isDefined) => isDefined ? $"#define {name}\n" : "";
}
