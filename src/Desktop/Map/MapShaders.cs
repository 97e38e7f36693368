using MapKit;

namespace Desktop.Map;

/// <summary>The shaders that give the map its look. Positions are in the map's space: x east, y up, z south.</summary>
internal static class MapShaders
{
    /// <summary>Metres from the eye where the shade at the foot of houses ends.</summary>
    public const int ContactReach = 300;

    /// <summary>Metres from the eye where the light of lamps on the ground ends.</summary>
    public const int LampReach = 420;

    private static readonly string Names = $$"""
        #version 330
        #define SWATCHES {{(int)Swatch.Count}}
        #define PAVED {{(int)Swatch.Paved}}.0
        #define EARTH {{(int)Swatch.Earth}}
        #define GARDEN {{(int)Swatch.Garden}}
        #define PATH {{(int)Swatch.Path}}
        #define MARKING {{(int)Swatch.Marking}}
        #define ROOF {{(int)Swatch.Roof}}
        #define LEAF {{(int)Swatch.Leaf}}
        #define BLOSSOM {{(int)Swatch.Blossom}}
        #define WALL {{(int)Surface.Wall}}.0
        #define SHOPS {{(int)Surface.ShopWall}}.0
        #define LEAVES {{(int)Surface.Leaves}}.0
        #define WATER {{(int)Surface.Water}}.0
        #define LAMP {{(int)Surface.Lamp}}.0
        #define CRYSTAL {{(int)Surface.Crystal}}.0
        #define BED_EVERY 7.0
        #define CONTACT_REACH {{ContactReach}}.0
        #define LAMP_REACH {{LampReach}}.0

        // Whole numbers, because a sine takes long where the processor draws.
        float luck(vec2 p) {
            uvec2 n = uvec2(ivec2(floor(p))) * uvec2(2654435761u, 2246822519u);
            uint mixed = n.x ^ (n.y >> 7) ^ n.y;
            mixed = (mixed ^ (mixed >> 15)) * 739982445u;
            return float((mixed ^ (mixed >> 14)) & 65535u) / 65535.0;
        }

        """;

    private const string Corner = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 normal;
        layout(location = 2) in vec4 detail;
        layout(location = 3) in vec2 cells;
        layout(location = 4) in float lowness;
        uniform mat4 viewProjection;
        uniform vec3 offset;
        uniform vec2 drift;
        uniform vec3 palette[SWATCHES];
        uniform float time;
        out vec3 place;
        out vec2 pattern;
        out vec3 facing;
        out vec3 colour;
        out vec2 windows;
        out float shade;
        out float lying;
        flat out float seed;
        flat out float surface;
        flat out float swatch;

        void main() {
            place = vec3(position.x, position.y * (1.0 - lowness), position.z) + offset;
            pattern = place.xz + drift;
            if (detail.w == LEAVES)
                place.x += sin(time * 1.3 + pattern.x * 0.2) * 0.06 * max(0.0, place.y - 1.5);
            facing = mix(normal.xyz, vec3(0.0, 1.0, 0.0), lowness);
            colour = mix(palette[int(detail.x + 0.5)], palette[GARDEN], lowness);
            shade = detail.y / 255.0;
            seed = detail.z;
            surface = detail.w;
            swatch = detail.x;
            windows = cells / 64.0;
            lying = lowness;
            gl_Position = SEEN ? viewProjection * vec4(place, 1.0) : vec4(0.0, 0.0, 2.0, 1.0);
        }
        """;

    /// <summary>Common to everything that is built from tiles. What lies down sinks into its garden.</summary>
    public static readonly string Vertex = Names + "#define SEEN lowness < 1.0\n" + Corner;

    /// <summary>A garden comes when its house lies down.</summary>
    public static readonly string PlotVertex = Names + "#define SEEN lowness > 0.0\n" + Corner;

    /// <summary>The shade at the foot of a house becomes the edge of its garden.</summary>
    public static readonly string ContactVertex = Names + "#define SEEN true\n" + Corner;

    private static readonly string Fragment = Names + """
        in vec3 place;
        in vec2 pattern;
        in vec3 facing;
        in vec3 colour;
        in vec2 windows;
        in float shade;
        in float lying;
        flat in float seed;
        flat in float surface;
        flat in float swatch;
        uniform vec3 eye, fog, sun, ambient, toLight, glow, skyLow;
        uniform vec2 fogRange;
        uniform float mist, lamps, time;

        float fogAt(float range) {
            float t = clamp((fogRange.y - range) / (fogRange.y - fogRange.x), 0.0, 1.0);
            return 1.0 - t * mix(sqrt(t), t, 0.42);
        }

        float airAt(float range) {
            float air = fogAt(range);
            if (mist > 0.0)
                air = max(air, mist * smoothstep(9.0, 0.0, place.y) * smoothstep(60.0, 260.0, range) * 0.55);
            return air;
        }

        """;

    private static readonly string Painted = Fragment + """
        out vec4 result;

        """;

    /// <summary>Everything flat without a pattern of its own. The air before it comes afterwards, for all that is flat at once.</summary>
    public static readonly string Plain = Painted + """
        void main() { result = vec4(colour * shade, 1.0); }
        """;

    public static readonly string Land = Painted + """
        void main() {
            float wave = 0.035 * sin(pattern.x * 0.11 + 2.0 * sin(pattern.y * 0.06)) * sin(pattern.y * 0.13 + pattern.x * 0.05);
            result = vec4(colour * shade * (swatch > 0.5 && swatch < PAVED ? 1.0 + wave : 1.0), 1.0);
        }
        """;

    public static readonly string Water = Painted + """
        void main() {
            float wave = sin(pattern.x * 0.55 + sin(pattern.y * 0.23 + time * 0.7) * 1.6) * sin(pattern.y * 0.8 - time * 0.9 + sin(pattern.x * 0.31) * 1.2);
            vec3 c = colour * shade * (0.94 + 0.06 * sin(pattern.y * 0.05 + pattern.x * 0.03));
            float crest = smoothstep(0.86, 0.97, wave) * 0.45 * (1.0 - smoothstep(60.0, 200.0, distance(place, eye)));
            result = vec4(mix(c, mix(vec3(1.0), fog, lamps), crest), 1.0);
        }
        """;

    /// <summary>
    /// What grows where houses lie down: a lawn with winding paths and beds of flowers. It hangs on the place alone, so that gardens side by side are one.
    /// </summary>
    private const string Garden = """
        uniform vec3 palette[SWATCHES];

        vec3 garden() {
            vec2 p = pattern;
            float pixel = max(fwidth(p.x), fwidth(p.y)) + 0.0001;
            vec3 light = ambient + sun * 0.7;
            vec3 c = mix(palette[GARDEN], palette[EARTH], 0.25) * (1.0 + 0.035 * sin(p.x * 0.31 + 2.0 * sin(p.y * 0.17)) * sin(p.y * 0.29));

            // One bed at most in each square. From far away it is a spot of colour.
            vec2 square = floor(p / BED_EVERY);
            float chance = luck(square);
            vec2 off = p - (square + 0.5 + (vec2(luck(square + 3.0), luck(square + 7.0)) - 0.5) * 0.3) * BED_EVERY;
            float inside = 1.1 + 2.0 * chance - length(off) + 0.3 * sin(off.x * 2.3 + chance * 40.0) * sin(off.y * 2.6);
            if (chance < 0.42 && inside > -pixel) {
                vec3 petals = (chance < 0.14 ? palette[BLOSSOM] : chance < 0.28 ? palette[MARKING] : mix(palette[ROOF + 1], palette[MARKING], 0.4)) * light;
                vec2 flower = floor(off / 0.6);
                vec2 middle = 0.3 + (vec2(luck(flower), luck(flower + 5.0)) - 0.5) * 0.24;
                float bloom = clamp((0.23 - distance(off - flower * 0.6, middle)) / pixel + 0.5, 0.0, 1.0);
                bloom = mix(bloom, 0.6, smoothstep(0.15, 0.4, pixel)) * clamp((inside - 0.15) / pixel + 0.5, 0.0, 1.0);
                c = mix(c, mix(palette[LEAF] * light, petals, bloom), clamp(inside / pixel + 0.5, 0.0, 1.0));
            }

            // Paths follow the zeros of a field; their distance comes from its slope.
            vec2 a = vec2(p.x * 0.17 + 1.4 * sin(p.y * 0.071), p.y * 0.15 + 1.6 * sin(p.x * 0.063));
            vec2 slope = vec2(
                cos(a.x) * 0.17 + cos(a.y) * 0.101 * cos(p.x * 0.063),
                cos(a.x) * 0.099 * cos(p.y * 0.071) + cos(a.y) * 0.15);
            float aside = abs(sin(a.x) + sin(a.y)) / max(length(slope), 0.05);
            return mix(c, palette[PATH], clamp((0.75 - aside) / pixel + 0.5, 0.0, 1.0));
        }

        """;

    /// <summary>The gardens of houses that lie down.</summary>
    public static readonly string Plot = Painted + Garden + """
        void main() {
            result = vec4(garden(), lying * (1.0 - smoothstep(120.0, CONTACT_REACH, distance(place, eye))));
        }
        """;

    /// <summary>The shade at the foot of houses, and the soft edge of their gardens.</summary>
    public static readonly string Contact = Painted + Garden + """
        void main() {
            vec4 c = vec4(colour, shade);
            if (lying > 0.0)
                c = mix(c, vec4(garden(), min(shade * 2.3, 1.0)), lying);
            result = vec4(c.rgb, c.a * (1.0 - smoothstep(120.0, CONTACT_REACH, distance(place, eye))));
        }
        """;

    /// <summary>The light of lamps on the ground. It shines through the air that comes over it.</summary>
    public static readonly string LampLight = Painted + """
        void main() {
            float range = distance(place, eye);
            result = vec4(glow, pow(shade, 1.4) * 0.8 * lamps * (1.0 - smoothstep(120.0, LAMP_REACH, range)) / max(1.0 - airAt(range), 0.05));
        }
        """;

    /// <summary>Shadows on the ground and the air before it: what is there is multiplied with one colour, then the other one is added.</summary>
    public static readonly string Air = Fragment + """
        layout(location = 0, index = 0) out vec4 added;
        layout(location = 0, index = 1) out vec4 kept;
        uniform sampler2D shadows;
        uniform vec3 shadowArea;
        uniform vec3 shadowColour;

        void main() {
            float range = distance(place, eye);
            vec2 at = (place.xz - shadowArea.xy) / shadowArea.z;
            float strength = 1.0 - texture(shadows, at * 0.5 + 0.5).r;
            strength *= (1.0 - smoothstep(0.8, 0.98, max(abs(at.x), abs(at.y)))) * (1.0 - fogAt(range));
            vec3 light = mix(vec3(1.0), shadowColour, strength);
            float air = airAt(range);
            added = vec4(fog * light * air, 0.0);
            kept = vec4(light * (1.0 - air), 1.0);
        }
        """;

    private const string Solid = """
        uniform vec3 palette[SWATCHES];

        // 1 inside a rectangle (left, bottom, right, top) with edges as soft as a pixel is big
        float box(vec2 p, vec4 r, vec2 sharp) {
            vec2 inside = clamp(min(p - r.xy, r.zw - p) * sharp + 0.5, 0.0, 1.0);
            return inside.x * inside.y;
        }

        void main() {
            vec3 n = normalize(facing);
            vec3 c = colour * (1.0 + (seed / 255.0 - 0.5) * 0.09);
            vec3 shining = vec3(0.0);
            #ifdef WINDOWS
            if ((surface == WALL || surface == SHOPS) && windows.x + windows.y > 0.0) {
                vec2 pixel = max(fwidth(windows), vec2(0.0001));
                // Windows smaller than two or three pixels would glitter; they melt into the wall.
                float seen = 1.0 - smoothstep(0.28, 0.75, max(pixel.x, pixel.y));
                vec2 at = fract(windows);
                vec2 cell = floor(windows);
                bool isShop = surface == SHOPS && cell.y < 0.5;
                if (seen > 0.0 || isShop || lamps > 0.0) {
                    vec2 sharp = 0.9 / pixel;
                    bool isDoor = cell.y < 0.5 && luck(vec2(cell.x, seed)) > 0.72;
                    vec4 opening = isDoor ? vec4(0.30, 0.0, 0.70, 0.74) : isShop ? vec4(0.08, 0.12, 0.92, 0.70) : vec4(0.27, 0.26, 0.73, 0.78);
                    float pane = box(at, opening, sharp);
                    float frame = box(at, opening + vec4(-0.07, -0.07, 0.07, 0.07), sharp);
                    vec3 glass = isDoor ? vec3(0.52, 0.33, 0.28) : mix(vec3(0.42, 0.56, 0.72), vec3(0.62, 0.78, 0.90), at.y);
                    if (lamps > 0.0)
                        glass *= 0.35;
                    c = mix(c, c * 1.1 + 0.05, frame * seen);
                    c = mix(c, glass, pane * seen);
                    if (isShop) {
                        // A striped awning over the shop windows, one colour for each house.
                        float stripe = smoothstep(0.5 - pixel.x * 4.0, 0.5 + pixel.x * 4.0, abs(fract(windows.x * 3.0) - 0.5) * 2.0);
                        int dye = int(seed) & 3;
                        vec3 dyed = dye == 0 ? palette[ROOF] : dye == 1 ? palette[ROOF + 1] : dye == 2 ? palette[ROOF + 2] : palette[ROOF + 3];
                        vec3 cloth = mix(dyed, vec3(1.0, 0.98, 0.93), mix(0.4, stripe, seen));
                        c = mix(c, cloth * (lamps > 0.0 ? 0.6 : 1.0), clamp(min(at.y - 0.60, 0.88 - at.y) * sharp.y + 0.5, 0.0, 1.0));
                        pane *= clamp((0.60 - at.y) * sharp.y + 0.5, 0.0, 1.0);
                    }
                    if (lamps > 0.0) {
                        float isLit = step(0.42, luck(cell + vec2(seed * 1.7, seed * 0.3))) * lamps;
                        shining = glow * pane * (isDoor ? 0.0 : isLit) * mix(0.35, 1.0, seen) + glow * 0.10 * isLit * (1.0 - seen);
                    }
                }
            }
            #endif
            float light = surface == LEAVES ? max(dot(n, toLight) * 0.58 + 0.42, 0.0) : max(dot(n, toLight) * 0.72 + 0.28, 0.0);
            vec3 lit = c * (ambient * (0.92 + 0.08 * n.y) + sun * (light + 0.12 * (1.0 - min(light, 1.0)))) * shade + shining;
            if (surface == CRYSTAL || (lamps > 0.0 && mist > 0.0 && swatch == float(BLOSSOM)))
                lit = c * (0.85 + 0.3 * n.y);
            else if (surface == LAMP)
                lit = lamps > 0.0 ? glow * 1.25 : c;
            float range = distance(eye, place);
            float edge = 1.0 - max(dot(n, (eye - place) / range), 0.0);
            lit += skyLow * (edge * edge * edge * (lamps > 0.0 ? 0.30 : 0.10));
            result = vec4(mix(lit, fog, airAt(range)), 1.0);
        }
        """;

    public static readonly string Trees = Painted + Solid;

    public static readonly string Houses = Painted + "#define WINDOWS\n" + Solid;

    /// <summary>Flattens solids along the light onto the ground and looks at them from above.</summary>
    public const string ShadowVertex = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 4) in float lowness;
        uniform vec3 offset, toLight, shadowArea;
        void main() {
            vec3 place = vec3(position.x, position.y * (1.0 - lowness), position.z) + offset;
            vec2 ground = place.xz - toLight.xz / toLight.y * place.y;
            gl_Position = lowness < 1.0 ? vec4((ground - shadowArea.xy) / shadowArea.z, 0.0, 1.0) : vec4(0.0, 0.0, 2.0, 1.0);
        }
        """;

    public const string Black = """
        #version 330
        out vec4 result;
        void main() { result = vec4(0.0, 0.0, 0.0, 1.0); }
        """;

    /// <summary>Covers the picture from a height on (-1 is its lower edge).</summary>
    public const string PictureVertex = """
        #version 330
        layout(location = 0) in vec3 position;
        uniform float from;
        out vec2 at;
        void main() {
            at = vec2(position.x, mix(from, 1.0, position.z * 0.5 + 0.5));
            gl_Position = vec4(at, 0.0, 1.0);
        }
        """;

    public const string Blur = """
        #version 330
        in vec2 at;
        uniform sampler2D picture;
        uniform vec2 stride;
        out vec4 result;
        void main() {
            float sum = 0.0, weights = 0.0;
            for (int i = -3; i <= 3; i++) {
                float weight = exp(-float(i * i) * 0.16);
                sum += weight * texture(picture, at * 0.5 + 0.5 + stride * float(i)).r;
                weights += weight;
            }
            result = vec4(vec3(sum / weights), 1.0);
        }
        """;

    public static readonly string Sky = Names + """
        in vec2 at;
        uniform vec3 forward, right, up, skyTop, skyMiddle, skyLow, fog, moonColour, toMoon;
        uniform float time, clouds, stars, moonSize;
        out vec4 result;

        float noise(vec2 p) {
            vec2 i = floor(p), f = fract(p);
            f = f * f * (3.0 - 2.0 * f);
            return mix(mix(luck(i), luck(i + vec2(1, 0)), f.x), mix(luck(i + vec2(0, 1)), luck(i + vec2(1, 1)), f.x), f.y);
        }

        void main() {
            vec3 ray = normalize(forward + right * at.x + up * at.y);
            float e = ray.y;
            vec3 c = mix(skyLow, skyMiddle, smoothstep(0.0, 0.085, e));
            c = mix(c, skyTop, smoothstep(0.05, 0.34, e));
            if (stars > 0.0 && e > 0.0) {
                vec2 grid = vec2(atan(ray.x, -ray.z) * 46.0, e * 60.0);
                vec2 cell = floor(grid);
                float chance = luck(cell);
                vec2 off = fract(grid) - 0.5 - (vec2(luck(cell + 3.0), luck(cell + 7.0)) - 0.5) * 0.6;
                c += stars * step(0.82, chance) * smoothstep(0.11, 0.0, length(off)) * smoothstep(0.03, 0.10, e) * (0.5 + 0.5 * sin(time * 2.0 + chance * 90.0));
            }
            if (moonSize > 0.0) {
                float off = acos(clamp(dot(ray, toMoon), -1.0, 1.0));
                float disc = 1.0 - smoothstep(moonSize - 0.004, moonSize, off);
                float halo = exp(-off / (moonSize + 0.03)) * 0.75;
                c = mix(c + moonColour * halo, moonColour * (0.88 + 0.08 * noise(ray.xy * 23.0) + 0.04 * noise(ray.xy * 51.0 + 7.0)), disc);
            }
            if (clouds > 0.0 && e > 0.01) {
                vec2 u = ray.xz / (e + 0.10) * 0.9;
                float n = noise(u + vec2(time * 0.02, 0.0)) * 0.55 + noise(u * 2.3) * 0.3 + noise(u * 5.1) * 0.15;
                c = mix(c, mix(skyLow, vec3(1.0), 0.55), smoothstep(0.56, 0.68, n) * smoothstep(0.015, 0.07, e) * 0.75 * clouds);
            }
            // Last, or the moon's halo would cut a line at the horizon.
            result = vec4(mix(fog, c, smoothstep(0.0, 0.055, e)), 1.0);
        }
        """;

    /// <summary>Street names: the picture holds ink as white and the halo round it as black.</summary>
    public const string Name = """
        #version 330
        in vec2 fragTexCoord;
        in vec4 fragColor;
        uniform sampler2D texture0;
        uniform vec3 ink, halo;
        out vec4 result;
        void main() {
            vec4 texel = texture(texture0, fragTexCoord);
            result = vec4(mix(halo, ink, texel.r), texel.a * fragColor.a);
        }
        """;
}
