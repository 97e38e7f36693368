namespace Desktop.Drawing;

/// <summary>Scenery and other meshes: lit with shadows, or plain pictures.</summary>
internal static class MeshShaders
{
    /// <summary>So many copies of a mesh are drawn at once.</summary>
    public const int MostCopies = 64;

    public static readonly string Vertex = $"""
        #version 330
        #define COPIES {MostCopies}

        """ + """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec3 normal;
        layout(location = 2) in vec2 coordinates;
        layout(location = 3) in vec4 color;
        uniform vec4 places[3 * COPIES];
        uniform mat4 toClip;
        uniform mat4 toMovingShadow;
        uniform mat4 toStandingShadow;
        uniform vec4 placement;
        uniform float wind;
        out vec3 place;
        out vec3 facing;
        out vec2 at;
        out vec4 tone;
        out vec3 moving;
        out vec3 standing;

        void main() {
            int first = gl_InstanceID * 3;
            vec4 p = vec4(position, 1.0);
            place = vec3(dot(places[first], p), dot(places[first + 1], p), dot(places[first + 2], p));
            facing = normalize(vec3(dot(places[first].xyz, normal), dot(places[first + 1].xyz, normal), dot(places[first + 2].xyz, normal)));
            if (wind > 0.0 && coordinates.x > 0.0) {
                float gust = sin(wind * 1.6 + place.x * 0.7 + place.z * 0.5) + 0.4 * sin(wind * 3.7 + place.x * 2.1);
                place += vec3(0.05, 0.0, 0.02) * gust * coordinates.x;
            }
            at = coordinates * placement.xy + placement.zw;
            tone = color;
            vec4 before = vec4(place + facing * 0.05, 1.0);
            moving = (toMovingShadow * before).xyz * 0.5 + 0.5;
            standing = (toStandingShadow * before).xyz * 0.5 + 0.5;
            gl_Position = toClip * vec4(place, 1.0);
        }
        """;

    public const string Shadow = """
        uniform sampler2DShadow movingShadow;
        uniform sampler2DShadow standingShadow;
        uniform float shadowStrength;

        float sunThrough(sampler2DShadow map, vec3 q, float bias) {
            if (any(lessThan(q, vec3(0.002))) || any(greaterThan(q, vec3(0.998))))
                return 1.0;
            q.z -= bias;
        #ifdef COARSE
            return texture(map, q);
        #else
            const float e = 0.0006;
            return (texture(map, q + vec3(e, e, 0.0)) + texture(map, q + vec3(-e, e, 0.0))
                + texture(map, q + vec3(e, -e, 0.0)) + texture(map, q + vec3(-e, -e, 0.0))) * 0.25;
        #endif
        }

        """;

    public const string Air = """
        uniform vec3 eye;
        uniform vec3 fog;
        uniform vec3 fogGlow;
        uniform vec3 toGlow;
        uniform vec2 fogRange;

        vec3 airTowards(vec3 direction) {
            float bright = max(dot(direction, toGlow), 0.0), twice = bright * bright;
            return mix(fog, fogGlow, twice * twice * bright);
        }

        vec3 fogged(vec3 c, vec3 place) {
            vec3 away = place - eye;
            float range = length(away), f = clamp((range - fogRange.x) / (fogRange.y - fogRange.x), 0.0, 1.0);
            return mix(c, airTowards(away / range), (1.0 - (1.0 - f) * (1.0 - f)) * 0.92);
        }

        """;

    private const string LitMain = """
        in vec3 place;
        in vec3 facing;
        in vec2 at;
        in vec4 tone;
        in vec3 moving;
        in vec3 standing;
        uniform vec4 tint;
        uniform vec3 emission;
        uniform vec3 toSun;
        uniform vec3 sun;
        uniform vec3 ambient;
        uniform vec3 sky;
        #ifdef LAMPS
        uniform int lampCount;
        uniform vec4 lamps[LAMPS];
        uniform vec4 lampColors[LAMPS];
        #endif
        #ifdef GROUND
        uniform sampler2D noise;
        uniform vec3 path;
        #endif
        out vec4 result;

        void main() {
            vec3 n = normalize(facing), toEye = normalize(eye - place), b = tone.rgb * tint.rgb;
            float shade = tone.a;
        #ifdef GROUND
            float coarse = texture(noise, place.xz * 0.11).r, wide = texture(noise, place.xz * 0.031 + 0.3).g, fine = texture(noise, place.xz * 0.43).r;
            float onPath = (tone.a - 0.5) * 2.0 + (coarse - 0.5) * 0.34 + (fine - 0.5) * 0.16;
            b *= 1.0 + (coarse - 0.5) * 0.16 + (wide - 0.5) * 0.14;
            b *= 1.0 - 0.16 * smoothstep(-0.22, 0.0, onPath);
            vec3 sand = path * (1.0 + (coarse - 0.5) * 0.10 + (wide - 0.5) * 0.10);
            b = mix(b, mix(sand * vec3(0.86, 0.80, 0.74), sand, smoothstep(0.0, 0.16, onPath)), smoothstep(-0.015, 0.02, onPath));
            shade = 1.0;
        #endif
            float open = mix(1.0, sunThrough(movingShadow, moving, 0.0012) * sunThrough(standingShadow, standing, 0.002), shadowStrength);
            float turned = dot(n, toSun) * 0.5 + 0.5, lit = smoothstep(0.40, 0.66, turned * mix(0.75, 1.0, shade)) * open;
            float bright = dot(b, vec3(0.3, 0.59, 0.11));
            vec3 c = mix(mix(vec3(bright), b, 1.15) * ambient, b * sun, lit) + b * vec3(0.16, 0.06, 0.02) * lit * (1.0 - lit);
            c *= mix(vec3(0.56, 0.50, 0.70), vec3(1.0), smoothstep(0.0, 0.9, shade));
            float facingEye = clamp(dot(n, toEye), 0.0, 1.0);
        #ifndef GROUND
            float rim = smoothstep(0.62, 0.95, 1.0 - facingEye) * smoothstep(-0.1, 0.8, n.y * 0.7 + n.x * 0.3 + 0.2);
            c = mix(c, mix(b, vec3(1.0), 0.45) * sky, rim * 0.35 * shade);
        #endif
        #ifdef LAMPS
            for (int i = 0; i < lampCount; i++) {
                vec3 way = lamps[i].xyz - place;
                float away = length(way) / lamps[i].w, near = max(1.0 - away, 0.0);
                c += lampColors[i].rgb * (near * near) * clamp(dot(n, way) / (length(way) + 0.01) * 0.6 + 0.5, 0.0, 1.0) * (b * 0.8 + 0.2);
            }
        #endif
        #ifndef GROUND
            if (at.y > 0.0) {
                vec3 shining = mix(b * 0.78, min(b * 1.25 + 0.12, vec3(1.0)), smoothstep(0.15, 0.9, turned)) + sky * 0.45 * smoothstep(0.5, 0.95, 1.0 - facingEye);
                c = mix(c, shining, min(at.y, 1.0));
            }
        #endif
            // What shines twice as bright is seen through any air: clouds.
            result = vec4(greyed(mix(fogged(c + emission, place), c * mix(vec3(1.0), sky, 0.7), clamp(at.y - 1.0, 0.0, 1.0))), 1.0) * tint.a;
        }
        """;

    /// <summary>The picture as it is.</summary>
    public const string Plain = """
        #version 330
        in vec2 at;
        in vec4 tone;
        uniform sampler2D picture;
        uniform vec4 tint;
        out vec4 result;

        void main() {
            vec4 c = tone * tint;
            result = texture(picture, at) * vec4(c.rgb * c.a, c.a);
        }
        """;

    /// <summary>What a picture does not need is left out of its shader: where the processor draws, it costs even when nothing comes of it.</summary>
    /// <param name="isCoarse">The edges of shadows are looked at once instead of four times.</param>
    public static string Lit(bool isGround, bool hasLamps, bool isCoarse) => string.Concat(
        "#version 330\n",
        isGround ? "#define GROUND\n" : "",
        hasLamps ? $"#define LAMPS {StageLight.MostLamps}\n" : "",
        isCoarse ? "#define COARSE\n" : "",
        Shadow + Air + GreyTone.Function + LitMain);
}
