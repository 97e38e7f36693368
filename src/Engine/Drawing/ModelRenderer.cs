using System.Numerics;
using SceneEngine.Models;

namespace SceneEngine;

/// <summary>Shows a model in a pose: creatures, people, things. A <see cref="ClipPlayer"/> beside it moves it.</summary>
public sealed class ModelRenderer : Renderer
{
    private ModelData? model;

    private readonly Dictionary<string, Node> points = new(StringComparer.Ordinal);

    [NotCopied]
    private ModelPose? pose;

    public ModelRenderer() => SharedMaterial = new Material(Shaders.Skin);

    public ModelData? Model
    {
        get => model;
        set
        {
            (model, pose) = (value, null);
            UpdatePose();
        }
    }

    /// <summary>Where the bones stand; none without a model.</summary>
    public ModelPose? Pose => model == null ? null : pose ??= new ModelPose(model.Bones);

    /// <summary>Parts of the model that are not shown, by <see cref="MaterialData.Name"/>.</summary>
    public List<string> HiddenParts { get; } = [];

    /// <summary>Of a soft line round the model, behind all others.</summary>
    [NotCopied]
    public Color Outline { get; set; } = Color.Clear;

    /// <summary>Roughly: the box at rest, wherever the clips take the model.</summary>
    public override Bounds Bounds =>
        (model == null ? default : new Bounds(model.Min, model.Max)).Transform(Node.ToWorld);

    /// <summary>
    /// The object that stands at an attachment point and moves with it, for whatever is hung there; made when first asked for.
    /// A name the model doesn't have gives one at the model's own place.
    /// </summary>
    public Node PointNode(string name)
    {
        if (points.TryGetValue(name, out var known) && known.IsAlive())
            return known;
        var made = new SceneObject(name, Node).Node;
        made.Owner.Layer = Owner.Layer;
        points[name] = made;
        Place(made, name);
        return made;
    }

    /// <summary>After the pose was changed: brings the skin and everything hung to the model along.</summary>
    public void UpdatePose()
    {
        Pose?.UpdateSkin();
        foreach (var (name, node) in points)
        {
            if (node.IsAlive())
                Place(node, name);
        }
    }

    private void Place(Node node, string name)
    {
        if (model?.FindPoint(name) is not { } point)
            return;
        var skin = Pose!.Skin[point.Bone];
        node.LocalPosition = Vector3.Transform(point.Position, skin);
        // Bones may be stretched; what hangs there is only turned.
        if (Matrix4x4.Decompose(skin, out _, out var turn, out _))
            node.LocalRotation = turn * point.Rotation;
    }
}
