/*
 * Turns a decal's numbers into a colour and a coverage for one point of its disc. Shade picks the
 * routine by the decal's kind, and each routine measures signed distances, below 0 inside a shape,
 * which Inside turns into soft masks. Layers are mixed one over another, so a later Mix covers an
 * earlier one and their order matters. No state is kept, and colours may exceed 1, so the caller
 * clamps them.
 */
using System.Numerics;
using SceneEngine.Models;
using static ContentTool.Models.Pictures.Shading;

namespace ContentTool.Models.Pictures;

/// <summary>Draws eyes, mouths, blush and marks from the numbers of a decal, as the game's own shader does.</summary>
public static class FaceShader
{
    /// <param name="u">Place on the disc, -1 to 1.</param>
    /// <param name="pixel">Size of a pixel on the disc.</param>
    /// <returns>Colour, and how much of it covers the body.</returns>
    public static (Vector3 Colour, float Alpha) Shade(DecalData decal, FaceValues face, Vector2 u, float pixel)
    {
        // Inside fades from minus to plus this width, so a border is about 1.4 pixels soft at
        // whatever size the decal is drawn.
        float edge = pixel * 0.7f;
        return decal.Kind switch
        {
            DecalKind.Eye => Eye(decal, face, u, edge),
            DecalKind.Mouth => Mouth(decal, face, u, edge),
            DecalKind.Blush => (decal.Color1, 0.5f * Smoothstep(1, 0.25f, u.Length())),
            _ => Mark(decal, u, edge),
        };
    }

    /// <summary>
    /// Paints from back to front: white, iris, pupil, highlights, rim, lid. The lid comes last so
    /// that it hides all the rest as it sinks.
    /// </summary>
    private static (Vector3 Colour, float Alpha) Eye(DecalData decal, FaceValues face, Vector2 u, float a)
    {
        float size = decal.Shape.X, slit = decal.Shape.Y, mood = face.Mood + decal.Shape.Z, open = face.Lids, r = u.Length();
        Vector3 iris = decal.Color1, lid = decal.Color3, dark = iris * 0.16f + new Vector3(0.05f, 0.02f, 0.07f);
        if (open < 0.5f)                                                // closed: only a curved line stays
        {
            // The curve lies at -0.25 in the middle and rises to about 0.02 at X = 0.86, where the
            // second mask ends it. Multiplying the masks keeps only what lies in both.
            float line = u.Y + 0.25f - 0.36f * u.X * u.X;
            return (dark, Inside(a, MathF.Abs(line) - 0.1f) * Inside(a, MathF.Abs(u.X) - 0.86f));
        }

        // Smoothstep runs backwards here: full white up to Y = 0.1, shaded from 0.75 on, as if the
        // upper lid threw a shadow.
        var colour = decal.Color2 * Mix(new Vector3(0.74f, 0.74f, 0.9f), Vector3.One, Smoothstep(0.75f, 0.1f, u.Y));
        var d = u - new Vector2(-0.09f, 0.01f);
        float radius = 0.8f * size, q = (d * new Vector2(1.06f, 0.94f)).Length();
        var ring = Mix(iris * 0.5f, iris * 1.12f + new Vector3(0.06f), Smoothstep(0.45f, -0.62f, d.Y));
        // A bright ellipse in the lower iris. Scaling the axes before Length makes it wide and
        // flat, and the wide edge of 0.16 leaves it without a visible border.
        float bowl = ((d + new Vector2(0, 0.42f * size)) * new Vector2(0.85f, 1.5f)).Length() - 0.26f * size;
        ring = Mix(ring, Vector3.Min(iris * 1.5f + new Vector3(0.22f), Vector3.One), Inside(0.16f, bowl) * 0.85f);
        ring = Mix(ring, dark, Smoothstep(radius * 0.84f - a, radius * 0.9f + a, q));
        // A slit of 0 gives a nearly round pupil, 0.36 by 0.43 of size in half axes; a slit of 1
        // gives about 0.14 by 0.56, narrow and tall.
        float pupil = (d * new Vector2(float.Lerp(1.1f, 2.9f, slit), float.Lerp(0.92f, 0.72f, slit))).Length() - 0.4f * size;
        ring = Mix(ring, dark * 0.75f, Inside(a * 1.4f, pupil));
        colour = Mix(colour, ring, Inside(a, q - radius));

        var h = decal.Mirrored ? d with { X = -d.X } : d;               // highlights lie on the same side of the screen in both eyes
        colour = Mix(colour, Vector3.One, Inside(a, ((h - new Vector2(-0.24f, 0.33f)) * new Vector2(1, 0.9f)).Length() - 0.225f));
        colour = Mix(colour, Vector3.One, Inside(a, (h - new Vector2(0.27f, -0.3f)).Length() - 0.1f) * 0.9f);

        // The border starts at radius 0.93 below and 0.8 at the top. As the disc is cut at 0.985,
        // the line is about 0.055 thick below and 0.185 above.
        float rim = r - (0.93f - 0.13f * Smoothstep(-0.1f, 0.9f, u.Y)); // heavy above, like lashes
        // Lash tints only the lower part of the rim towards the lid's colour; at 0 the rim is dark
        // all round.
        colour = Mix(colour, Mix(dark, lid * new Vector3(0.72f, 0.5f, 0.48f), decal.Lash * Smoothstep(0.15f, -0.35f, u.Y)), Inside(a, -rim));

        // Height of the lid's lower edge. Fully open, with mood and Shape.W at 0, it is 1.25 in
        // the middle, beyond the disc and so unseen; at open = 0.5 it comes down to about 0.32. A
        // positive mood lowers it more at negative X, which slants it: a mood of 0.5 takes 0.71 at
        // X = -1 but only 0.09 at X = 1.
        float lidLine = float.Lerp(-0.62f, 1.25f, open) - decal.Shape.W * open - mood * (0.8f - 0.62f * u.X) * open - 0.22f * u.X * u.X * (open - 0.4f);
        float above = u.Y - lidLine;
        colour = Mix(colour, lid * float.Lerp(0.86f, 1, Smoothstep(0, 0.6f, above)), Inside(a, -above));
        colour = Mix(colour, dark, Inside(a, MathF.Abs(above + 0.02f) - 0.085f));
        return (colour, Inside(a, r - 0.985f));
    }

    private static (Vector3 Colour, float Alpha) Mouth(DecalData decal, FaceValues face, Vector2 u, float a)
    {
        // The pose can open the mouth further than the decal does but can't close it below
        // Shape.Y. Dividing by 0.86 puts the corners at x = -1 and 1.
        float smile = decal.Shape.X, open = MathF.Max(decal.Shape.Y, face.Mouth), teeth = decal.Shape.Z, x = u.X / 0.86f;
        // With a smile of 1 the corners lie at 0.28 and the middle at -0.27; a negative smile
        // turns the curve over. A teeth value above 1.5 adds two bumps to the lip, highest at x =
        // -0.5 and 0.5.
        float top = smile * (0.28f - 0.55f * (1 - x * x)) + (teeth > 1.5f ? 0.1f * MathF.Abs(MathF.Sin(x * MathF.PI)) : 0);
        // The root is 0 at the corners, so both lips meet there; Max keeps it from a negative
        // number beyond them.
        float bottom = top - open * 1.15f * MathF.Sqrt(MathF.Max(0, 1 - x * x));
        float alpha = Inside(a, MathF.Max(MathF.Abs(u.Y - top) - 0.075f, MathF.Abs(x) - 1));
        var lips = decal.Color1;
        if (open <= 0.02f)
            return (lips, alpha);

        // The largest of several distances is their intersection: below the upper lip, above the
        // lower one and between the corners.
        float hole = MathF.Max(MathF.Max(u.Y - top, bottom - u.Y), MathF.Abs(x) - 1);
        float tongue = ((u - new Vector2(0, top - open * 1.05f)) * new Vector2(1, 1.5f)).Length() - 0.42f * MathF.Sqrt(open);
        var colour = Mix(lips * 0.62f, decal.Color2, Inside(a, tongue) * 0.95f);
        if (teeth is > 0.5f and < 1.5f)
        {
            // Two fangs at x = -0.55 and 0.55, each 0.13 to either side at the lip and narrowing
            // to a point 0.32 below it.
            float fang = MathF.Abs(MathF.Abs(x) - 0.55f) - 0.13f * (1 - Math.Clamp((top - u.Y) / 0.32f, 0, 1));
            colour = Mix(colour, Vector3.One, Inside(a, MathF.Max(fang, top - u.Y - 0.32f)));
        }

        float line = Inside(a, MathF.Abs(hole) - 0.05f);
        // Max joins the lip line, the hole and its border without adding up coverage where they
        // overlap.
        return (Mix(colour, lips * 0.7f, line), MathF.Max(alpha, MathF.Max(Inside(a, hole), line)));
    }

    private static (Vector3 Colour, float Alpha) Mark(DecalData decal, Vector2 u, float a)
    {
        // Shapes reach about 1 in q, which is 0.89 on the disc, so their soft border still fits.
        var q = u * 1.12f;
        // Shape.X picks a disc, a round top on a square base, a diamond, a star or a heart; other
        // values give a crescent, a disc with a smaller disc cut out.
        float distance = (int)decal.Shape.X switch
        {
            0 => q.Length() - 1,
            1 => MathF.Max(q.Y > 0 ? q.Length() - 1 : MathF.Max(MathF.Abs(q.X) - 1, -q.Y - 1), -q.Y - 0.95f),
            2 => (MathF.Abs(q.X) * 1.55f + MathF.Abs(q.Y) - 1) * 0.62f,
            3 => Star(q),
            4 => Heart(q),
            _ => MathF.Max(q.Length() - 1, 0.8f - (q - new Vector2(0.42f, 0.18f)).Length()),
        };
        // Color1 lies deep inside and Color2 nearer the border; Color3 then takes the outermost
        // 0.14.
        var colour = Mix(decal.Color1, decal.Color2, Smoothstep(-0.75f, -0.12f, distance));
        return (Mix(colour, decal.Color3, Inside(a, -(distance + 0.14f))), Inside(a, distance));
    }

    /// <summary>
    /// Folds the plane into half of one of five points, then measures the distance to the single
    /// edge from tip to notch. For q = (0, 1) the folded angle is 0, so e is the tip itself and the
    /// distance 0; at the centre it is about -0.44.
    /// </summary>
    private static float Star(Vector2 q)
    {
        const float fifth = MathF.Tau / 5;
        float angle = MathF.Atan2(q.X, q.Y) + fifth / 2;
        var (sin, cos) = MathF.SinCos(angle - fifth * MathF.Floor(angle / fifth) - fifth / 2);
        var e = new Vector2(cos, MathF.Abs(sin)) * q.Length();
        Vector2 tip = Vector2.UnitX, notch = new(0.5f * MathF.Cos(fifth / 2), 0.5f * MathF.Sin(fifth / 2)), side = notch - tip;
        return ((e.X - tip.X) * side.Y - (e.Y - tip.Y) * side.X) / side.Length();
    }

    /// <summary>
    /// A flattened disc whose columns are shifted up by the root of their distance from the middle,
    /// which makes the notch and the lower point. The added 0.02 keeps the root from being
    /// infinitely steep at x = 0.
    /// </summary>
    private static float Heart(Vector2 q)
    {
        float x = MathF.Abs(q.X), y = q.Y + 0.15f - 0.62f * MathF.Sqrt(x + 0.02f);
        return new Vector2(x, y * 1.15f).Length() - 0.72f;
    }
}
