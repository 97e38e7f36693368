using OrvikClient.Figures;
using OrvikClient.Helpers;
using OrvikClient.Map;
using RuvAzor.Data;

namespace OrvikClient.Photo;

/// <summary>The town as the player sees it from where he stands, with nobody in it but the creature that he puts there.</summary>
public sealed class PhotoStage : Component
{
    private readonly float eyeHeight = 6;
    private readonly Camera eyes;
    private readonly Node aim;
    private readonly CreaturePlacerControl placer;
    private readonly CreatureAnimationView animations;
    private readonly SceneObject shadowPrefab;

    private SceneObject? holder;

    public Camera Eyes => eyes;

    public CreaturePlacerControl Placer => placer;

    /// <param name="species">Who is photographed.</param>
    /// <param name="pixels">Where the player wants him.</param>
    /// <param name="panel">Whose touches place nothing.</param>
    public void Put(CreatureData species, Vector2 pixels, RectNode panel)
    {
        Remove();
        holder = new SceneObject("creature", aim);
        animations.Show(species, holder.Node);
        shadowPrefab.Instantiate(holder.Node);
        holder.SetLayerRecursive(Layers.AR);
        placer.Begin(holder, panel, pixels, isGroundPlaceSupported: false);
    }

    public void Remove()
    {
        animations.StopAnimations();
        holder.OrNone()?.Destroy();
        holder = null;
    }

    public void Perform() => animations.PlayRandomAnimation(withFX: false);

    protected override void OnCreate() => placer.SetAim(aim);

    /// <summary>The map's own camera rests meanwhile: a town is drawn for one alone.</summary>
    protected override void OnEnable()
    {
        if (MapEnvironmentController.S is not { } rig)
            return;
        Node.Position = MapPlaceManager.PlayerPos + Vector3.UnitY * eyeHeight;
        Node.Rotation = Rotation.Look(rig.MainCamera.Node.Forward with { Y = 0 }, Vector3.UnitY);
        rig.MainCamera.Owner.SetActive(false);
    }

    protected override void OnDisable()
    {
        Remove();
        MapEnvironmentController.S.OrNone()?.MainCamera.Owner.SetActive(true);
    }
}
