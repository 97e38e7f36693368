using OrvikClient.Helpers;
using OrvikClient.Platform;
using RuvAzor.Data;
using SceneEngine.Models;

namespace OrvikClient.Catching;

/// <summary>A wand or an amulet. A wand has a stone for each element and shows that of the chosen one.</summary>
public sealed class MagicWand : Component
{
    private static readonly string[] Stones = [nameof(MagicElementsType.Air), nameof(MagicElementsType.Water), nameof(MagicElementsType.Fire)];

    private ModelRenderer wandMesh;

    /// <summary>Where the beam starts.</summary>
    public Node RefBulletStart => wandMesh.PointNode(PointNames.Muzzle);

    /// <summary>Where it glows while it shoots.</summary>
    public Node RefShootFx => RefBulletStart;

    /// <summary>How fast its tip moves.</summary>
    public AccelerationSensor Sensor => RefBulletStart.Owner.GetOrAddComponent<AccelerationSensor>();

    public void UpdateMaterial(MagicElementsType type)
    {
        if (type == MagicElementsType.None)
            return;
        wandMesh.HiddenParts.Clear();
        wandMesh.HiddenParts.AddRange(Stones.Where(x => x != type.ToString()));
    }

    protected override void OnCreate() => wandMesh = Owner.GetExistingComponent<ModelRenderer>()!;
}
