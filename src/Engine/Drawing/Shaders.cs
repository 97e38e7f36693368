using System.Collections.Concurrent;

namespace SceneEngine;

/// <summary>The shaders that the game names, with their own properties. The window has a drawing for each.</summary>
public static class Shaders
{
    private static readonly ConcurrentDictionary<string, Shader> Known = new(StringComparer.Ordinal);

    /// <summary>Creatures, people and things: lit, skinned, with the looks a game changes while it runs.</summary>
    public static readonly Shader Skin = Define("Heskel/Mobile/Character/Skin", SkinProperties);

    /// <summary>The same for what shines by itself.</summary>
    public static readonly Shader SkinGlow = Define("Heskel/Mobile/Character/SkinGlow", SkinProperties);

    /// <summary>The same with holes where the picture is clear.</summary>
    public static readonly Shader SkinClip = Define("Heskel/Mobile/Character/SkinClip", SkinProperties);

    /// <summary>Draws nothing.</summary>
    public static readonly Shader ClearFake = Define("ClearFake");

    /// <summary>The picture as it is, without light; it shines through where picture, vertices or colour are clear.</summary>
    public static readonly Shader Unlit = Define("Unlit/SimpleUnlitShader");

    /// <summary>Lit, coloured by its vertices.</summary>
    public static readonly Shader VertexColor = Define("VertexColor", ("_EmissionColor", Color.Black));

    /// <summary>
    /// Stones, plants, buildings: lit, coloured by their vertices, whose alpha is the baked shade of creases. The texture coordinates tell how
    /// much a vertex sways in the wind (x) and glows (y): 1 shines by itself, 2 through any air.
    /// </summary>
    public static readonly Shader Scenery = Define("Scenery");

    /// <summary>Grass, flowers, cloth: as scenery, seen from both sides.</summary>
    public static readonly Shader Leaves = Define("Leaves");

    /// <summary>
    /// Open ground: as scenery, but a vertex's alpha tells how far it is from a path: 0.5 is its edge, more is on it. The edge is ragged and sharp
    /// on a coarse mesh.
    /// </summary>
    public static readonly Shader Ground = Define("Ground", ("_PathColor", new Color(0.98f, 0.93f, 0.76f)));

    /// <summary>Pass 1 blurs across, pass 2 upwards.</summary>
    public static readonly Shader Blur = Define("PostFX/Blur", ("_Radius", 1f));

    /// <summary>The whole picture tinted; grey with 1.</summary>
    public static readonly Shader Grey = Define("PostFX/Grey", ("_Grey", 1f));

    /// <summary>The shader of a name; one that nobody defined has a texture and a colour.</summary>
    public static Shader Find(string name) => Known.GetOrAdd(name, x => new Shader(x, []));

    /// <summary>Makes a shader known; main texture and main colour it has anyway.</summary>
    public static Shader Define(string name, params (string Name, object? Value)[] properties) => Known[name] = new Shader(name, properties);

    private static (string Name, object? Value)[] SkinProperties =>
    [
        ("_BumpMap", null), ("_ShaderMask", null), ("_Glow", null), ("_NoiseTex", null),

        // 0 whole, 1 burnt away; the colour is multiplied and then added to; 1 frozen; how much it shines from within.
        ("_Burn", 0f), ("_ColorScale", 1f), ("_ColorAdd", Color.Clear), ("_Ice", 0f), ("_Gloss", 0f),
    ];
}
