using System.Numerics;
using SceneEngine.Models;

namespace SceneEngine;

/// <summary>Shows a model in a pose: creatures, people, things. A <see cref="ClipPlayer"/> beside it moves it.</summary>
public sealed class ModelRenderer : Renderer
{
    private ModelData? model;

    [NotCopied]
    private ModelPose? pose;

    public ModelData? Model
    {
        get => model;
        set => (model, pose) = (value, null);
    }

    /// <summary>Where the bones stand; none without a model.</summary>
    public ModelPose? Pose => model == null ? null : pose ??= new ModelPose(model.Bones);

    /// <summary>Parts of the model that are not shown, by <see cref="MaterialData.Name"/>.</summary>
    public List<string> HiddenParts { get; } = [];

    public override Bounds Bounds =>
        (model == null ? default : new Bounds(model.Min, model.Max)).Transform(Node.ToWorld);

    /// <summary>Where an attachment point stands now in the world; the model's own place without such a point.</summary>
    public Vector3 PointPosition(string name)
    {
        if (model?.FindPoint(name) is not { } point)
            return Node.Position;
        return Node.ToWorldPoint(Vector3.Transform(point.Position, Pose!.Skin[point.Bone]));
    }
}
