using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>One creature on a platform, behind the window that tells about it.</summary>
public sealed class CreaturePreviewArea : Singleton<CreaturePreviewArea>
{
    private readonly SceneObject root;
    private readonly Node creatureRef;
    private readonly Camera mainCamera;
    private readonly CreatureAnimationView animations;
    private readonly PreviewAreaRotator areaRotator;
    private readonly Node platformRoot;
    private readonly ParticleFx levelUpFxPrefab;

    private CreatureView? spawnedCreature;

    public Camera MainCamera => mainCamera;

    public void Show(CreatureData data)
    {
        Hide();
        MainSceneSun.SetShining(false);
        root.SetActive(true);
        spawnedCreature = animations.Show(data, creatureRef);
        PlayCreatureActivationAnimation(withFx: false);
    }

    public void Hide()
    {
        spawnedCreature.OrNone()?.Owner.Destroy();
        spawnedCreature = null;
        areaRotator.RestoreLocalRotation();
        animations.DestroyFX();
        animations.StopAnimations();
        root.SetActive(false);
        MainSceneSun.SetShining(true);
    }

    public void Rotate(Vector2 delta) => areaRotator.Rotate(delta);

    public void PlayRandomAnimation() => animations.PlayRandomAnimation(withFX: false);

    public void PlayCreatureActivationAnimation(bool withFx) => animations.PlayCreatureActivationAnimation(withFx);

    protected override void OnCreate()
    {
        base.OnCreate();
        animations.InitializeFX(platformRoot, levelUpFxPrefab);
        areaRotator.SaveLocalRotation();
    }
}
