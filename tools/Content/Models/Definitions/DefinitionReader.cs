/*
 * Turns a definition's text into a ModelDefinition in one pass. Read hands the text to
 * DefinitionLine.ReadAll, which calls ReadLine for each line that isn't empty; the first one
 * creates the model, later ones add joints, parts, shapes, paint, points and decals to it. Order
 * matters, since a line can only refer to what stands above it: shapes and paint go to the latest
 * part, and bones are looked up by name among the joints so far. Placement supplies the copies for
 * left and right, ShapeReader the shapes.
 */
using System.Numerics;
using SceneEngine.Models;

namespace ContentTool.Models.Definitions;

/// <summary>
/// Reads a model's definition, line by line. The first line names plan and resource; then come bones, parts with their shapes and
/// paint, and the face. A bone with a capital L stands for a left and a right one, "both" does the same for a shape on a middle bone.
/// What hangs on something is written "parent.name".
/// </summary>
public sealed class DefinitionReader
{
    /// <summary>
    /// A chain gets this many pieces for each joint, so "joints 2" makes a curve of 6 pieces.
    /// </summary>
    private const int PiecesOfJoint = 3;
    /// <summary>
    /// The place in this list is handed on as X of the decal's Shape ("dot" 0, "star" 3), so a new
    /// word belongs at the end.
    /// </summary>
    private static readonly string[] MarkShapes = ["dot", "window", "diamond", "star", "heart", "moon"];
    private static readonly Vector3 Tongue = new(1, 0.45f, 0.5f);
    private static readonly Placement AsWritten = new(false, Quaternion.Identity);
    private static readonly Placement OtherSide = new(true, Quaternion.Identity);

    /// <summary>
    /// Null until the head line is read; ReadLine takes that as the sign that the next line is the
    /// head.
    /// </summary>
    private ModelDefinition? model;

    private ModelDefinition Model => model ?? throw new FormatException("the first line names the plan and the model");

    private Part CurrentPart => Model.Parts.Count > 0 ? Model.Parts[^1] : throw new FormatException("a shape needs a part before it");

    /// <summary>Throws a <see cref="FormatException"/> that names the file and line of a fault.</summary>
    public static ModelDefinition Read(string fileName, string text)
    {
        var reader = new DefinitionReader();
        // A '\r' left at a line's end does no harm, because DefinitionLine splits at any white
        // space.
        DefinitionLine.ReadAll(fileName, text.Split('\n'), reader.ReadLine);
        return reader.model ?? throw new FormatException($"{fileName}: it is empty");
    }

    /// <summary>
    /// Only keys that the chosen method asks for count as known; ReadAll refuses the line
    /// afterwards if one is left over. A kind that matches no branch ends in ReadDecal, whose
    /// exceptions ReadAll turns into one with file and line.
    /// </summary>
    private void ReadLine(DefinitionLine line)
    {
        if (model == null)
            model = ReadHead(line);
        else if (line.Kind == "bone")
            ReadBone(line);
        else if (line.Kind == "part")
            Model.Parts.Add(ReadPart(line));
        else if (line.Kind == "chain")
            ReadChain(line);
        else if (line.Kind is "light" or "dark" or "end")
            ReadPaint(line, Enum.Parse<PaintKind>(line.Kind, ignoreCase: true));
        else if (line.Kind == "point")
            ReadPoint(line);
        else if (ShapeReader.Knows(line.Kind))
            ReadShape(line);
        else
            ReadDecal(line);
    }

    private static ModelDefinition ReadHead(DefinitionLine line)
    {
        // A single colour serves for both top and bottom of the sky.
        var sky = line.Colours("sky", 2);
        float[] shadow = line.Numbers("shadow");
        return new ModelDefinition
        {
            Plan = Enum.Parse<BodyPlan>(line.Kind, ignoreCase: true),
            Name = line.Subject,
            Portrait = new Portrait(sky[0], sky[1], line.Number("yaw", 28), line.Number("pitch", 9), line.Number("roll", 0)),
            Shadow = new Vector2(shadow[0], shadow[1]),
        };
    }

    private void ReadBone(DefinitionLine line)
    {
        // "bone armL.handL at 0.3 1 0" adds handL on armL at x 0.3 and handR on armR at x -0.3. A
        // left bone on a middle parent keeps that parent on both sides.
        var (parent, name) = Split(line.Subject);
        var at = line.Vector("at");
        AddJoint(name, parent, at);
        if (IsLeft(name))
            AddJoint(Right(name), IsLeft(parent) ? Right(parent) : parent, OtherSide.Point(at));
    }

    /// <summary>
    /// The parent must already be in the list, so a joint's parent always has a smaller index than
    /// the joint itself. An empty parent makes a root with -1.
    /// </summary>
    private void AddJoint(string name, string parent, Vector3 at) =>
        Model.Joints.Add(new Joint(name, parent.Length == 0 ? -1 : FindJoint(parent), at));

    private static Part ReadPart(DefinitionLine line)
    {
        // "rough" needs both height and frequency; with one number the index below fails and is
        // reported as a missing value. The colours are the values right after the part's name,
        // before any key, and the last one fills up to four. Floor stays null without its key,
        // because 0 is a real height to cut at.
        float[] rough = line.Has("rough") ? line.Numbers("rough") : [0, 0];
        return new Part
        {
            Name = line.Subject,
            Colours = line.Colours("", 4),
            Blend = line.Number("blend", 0.06f),
            Cell = line.Number("cell", 0.02f),
            Gloss = line.Number("gloss", 0.12f),
            Glows = line.Has("glows"),
            Roughness = rough[0],
            RoughFrequency = rough[1],
            Stage = (int)line.Number("stage", 0),
            Floor = line.Has("floor") ? line.Number("floor", 0) : null,
        };
    }

    private void ReadShape(DefinitionLine line)
    {
        // A left bone or "both" gives two sides, and "around" multiplies each: "both around 3"
        // makes six copies, at 0, 120 and 240 degrees on either side. Only for a left bone does
        // the mirrored copy change to the right one; with "both" on a middle bone all copies share
        // it.
        bool left = IsLeft(line.Subject);
        foreach (var place in Placement.Of(left || line.Has("both"), (int)line.Number("around", 1)))
        {
            int bone = FindJoint(left && place.Mirrored ? Right(line.Subject) : line.Subject);
            foreach (var shape in ShapeReader.Read(line, line.Kind, place, CurrentPart.Cell * 0.8f))
            {
                shape.Bone = bone;
                CurrentPart.Shapes.Add(shape);
            }
        }
    }

    /// <summary>A curve that bends: every few pieces begin a bone of their own, numbered from 1 on.</summary>
    private void ReadChain(DefinitionLine line)
    {
        // With "chain hips.tail joints 2", pieces 0 to 2 hang on tail1, which sits at the curve's
        // start on hips, and pieces 3 to 5 on tail2, halfway along on tail1. "both" isn't asked
        // for here and so is refused; only a capital L in the name gives a second side.
        var (parent, name) = Split(line.Subject);
        int joints = (int)line.Number("joints", 1);
        float? blend = line.Has("blend") ? line.Number("blend", 0) : null;
        foreach (var place in Placement.Of(IsLeft(name), 1))
        {
            int bone = FindJoint(place.Mirrored && IsLeft(parent) ? Right(parent) : parent);
            var pieces = ShapeReader.Curve(line, place, joints * PiecesOfJoint, CurrentPart.Cell * 0.8f);
            for (int i = 0; i < pieces.Count; i++)
            {
                if (i % PiecesOfJoint == 0)
                {
                    // Piece i begins at i / Count of the curve, so the joint sits exactly where
                    // its first piece starts. The new joint then becomes the parent of the next
                    // one.
                    Model.Joints.Add(new Joint(
                        (place.Mirrored ? Right(name) : name) + (i / PiecesOfJoint + 1), bone, ShapeReader.CurvePoint(line, place, i / (float)pieces.Count)));
                    bone = Model.Joints.Count - 1;
                }

                pieces[i].Bone = bone;
                pieces[i].Blend = i == 0 ? blend : ShapeReader.SeamBlend;
                CurrentPart.Shapes.Add(pieces[i]);
            }
        }
    }

    private void ReadPaint(DefinitionLine line, PaintKind kind)
    {
        // The shape's word is the subject here, as the kind already says which paint it is. A
        // curve or spiral yields one Paint for each piece. Paint only marks an area, so its radii
        // need no lower limit.
        float[] stripes = line.Has("stripes") ? line.Numbers("stripes") : [0, 0], spots = line.Has("spots") ? line.Numbers("spots") : [0, 0];
        foreach (var place in Placement.Of(line.Has("both"), 1))
        {
            foreach (var shape in ShapeReader.Read(line, line.Subject, place, thinnest: 0))
            {
                CurrentPart.Paints.Add(new Paint(kind, shape)
                {
                    Soft = line.Number("soft", 0),
                    StripeFrequency = stripes[0],
                    StripeThreshold = stripes[^1],
                    StripeAxis = (int)line.Number("axis", 2),
                    Spots = (int)spots[0],
                    SpotRadius = spots[^1],
                });
            }
        }
    }

    private void ReadPoint(DefinitionLine line)
    {
        // Points aren't mirrored: a right one needs a line of its own, even when the bone is a
        // left one.
        var (bone, name) = Split(line.Subject);
        Model.Points.Add(new NamedPoint(name, FindJoint(bone), line.Vector("at"), AsWritten.Turn(line.Vector("turn", Vector3.Zero))));
    }

    private void ReadDecal(DefinitionLine line)
    {
        float[] size = line.Numbers("size");
        int mark = Array.IndexOf(MarkShapes, line.Kind);
        var kind = mark >= 0 ? DecalKind.Mark : Enum.Parse<DecalKind>(line.Kind, ignoreCase: true);
        // The first part's base colour counts as skin, so a part must stand above the first decal.
        var skin = Model.Parts[0].Colours[0];
        foreach (var place in Placement.Of(line.Has("both"), 1))
        {
            // Both copies hang on the same bone; only place and roll are mirrored. The switches
            // ask just for the keys of their own kind, so "smile" on an eye is refused as unknown.
            Model.Decals.Add(new Decal(kind, FindJoint(line.Subject), place.Point(line.Vector("at")), new Vector2(size[0], size[^1]))
            {
                Mirrored = place.Mirrored,
                Forward = line.Number("forward", 0.5f),
                Roll = line.Number("roll", 0) * (place.Mirrored ? -1 : 1),
                Bulge = kind == DecalKind.Eye ? 0.02f : 0,
                Lash = line.Number("lash", 0),
                Colours = kind switch
                {
                    DecalKind.Eye => [line.Colours("color", 1)[0], Vector3.One, skin],
                    DecalKind.Mouth => [line.Has("color") ? line.Colours("color", 1)[0] : new Vector3(0.29f, 0.12f, 0.2f), Tongue, skin],
                    DecalKind.Blush => [line.Has("color") ? line.Colours("color", 1)[0] : new Vector3(1, 0.48f, 0.54f), skin, skin],
                    _ => line.Colours("color", 3),
                },
                Shape = kind switch
                {
                    DecalKind.Eye => new Vector4(line.Number("iris", 1), line.Number("slit", 0), line.Number("mood", 0), line.Number("drop", 0.1f)),
                    DecalKind.Mouth => new Vector4(line.Number("smile", 0.5f), line.Number("open", 0), line.Has("cat") ? 2 : line.Has("fangs") ? 1 : 0, 0),
                    _ => new Vector4(Math.Max(mark, 0), 0, 0, 0),
                },
            });
        }
    }

    private int FindJoint(string name)
    {
        int joint = Model.FindJoint(name);
        return joint >= 0 ? joint : throw new FormatException($"no bone '{name}'");
    }

    private static (string Parent, string Name) Split(string subject)
    {
        // Splits at the first dot; without one the parent is empty, which only a bone line can
        // use.
        int dot = subject.IndexOf('.', StringComparison.Ordinal);
        return dot < 0 ? ("", subject) : (subject[..dot], subject[(dot + 1)..]);
    }

    /// <summary>
    /// A capital L anywhere counts, so a middle bone's name must not contain one.
    /// </summary>
    private static bool IsLeft(string name) => name.Contains('L', StringComparison.Ordinal);

    private static string Right(string name)
    {
        // Replaces the last L only: "LegL" becomes "LegR". The name must have one, which callers
        // check with IsLeft.
        int letter = name.LastIndexOf('L');
        return $"{name[..letter]}R{name[(letter + 1)..]}";
    }
}
