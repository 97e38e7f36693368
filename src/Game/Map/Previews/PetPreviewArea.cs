using System.Collections;
using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Helpers;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>Where a pet comes out of its egg, on a platform that the player can turn.</summary>
public sealed class PetPreviewArea : Singleton<PetPreviewArea>
{
    private const float SecondsAtRest = 0.6f;
    private const float JumpSeconds = 0.7f;
    private const float JumpHeight = 1.2f;
    private const float SizeInEgg = 0.4f;

    private readonly SceneObject root;
    private readonly Node creatureRef;
    private readonly Node transformEggPlace;
    private readonly Camera mainCamera;
    private readonly PreviewAreaRotator areaRotator;
    private readonly Node rotPlatform;
    private readonly float startPlatformRotationYAngle = -20;
    private readonly AudioClip? bornSoundFx;

    private PetView? spawnedPet;
    private EggView? egg;

    public Camera MainCamera => mainCamera;

    public void ShowBorn(PetEggItemData petEggData, PetData petData)
    {
        MainSceneSun.SetShining(false);
        root.SetActive(true);
        SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, bornSoundFx);
        egg = GlobalSettings.S.SpawnPetEgg(petEggData);
        egg?.Node.SetParent(transformEggPlace, keepWorld: false);
        spawnedPet = GlobalSettings.S.SpawnPet(petData);
        spawnedPet?.Node.SetParent(creatureRef, keepWorld: false);
        spawnedPet?.Owner.SetActive(false);
        rotPlatform.LocalRotation = Rotation.FromEuler(0, startPlatformRotationYAngle, 0);
        StartRoutine(HatchAsync());
    }

    public void Hide()
    {
        StopAllRoutines();
        areaRotator.RestoreLocalRotation();
        root.SetActive(false);
        MainSceneSun.SetShining(true);
        AnalyticsController.TrackEvent(MetricaKeys.incubatorDragonActivated);
        spawnedPet.OrNone()?.Owner.Destroy();
        egg.OrNone()?.Owner.Destroy();
        (spawnedPet, egg) = (null, null);
    }

    public void Rotate(Vector2 delta) => areaRotator.Rotate(delta);

    protected override void OnCreate()
    {
        base.OnCreate();
        areaRotator.SaveLocalRotation();
    }

    private IEnumerator HatchAsync()
    {
        yield return Wait.Seconds(SecondsAtRest);
        yield return Wait.Seconds(egg?.StartCrack() ?? 0);
        if (spawnedPet is not { } pet)
            yield break;
        pet.Owner.SetActive(true);
        pet.Born();
        var way = creatureRef.ToLocalPoint(transformEggPlace.Position);
        yield return Tween.Run(pet, JumpSeconds, t =>
        {
            pet.Node.LocalPosition = way * (1 - t) + Vector3.UnitY * (JumpHeight * 4 * t * (1 - t));
            pet.Node.SetLocalScale(float.Lerp(SizeInEgg, 1, t));
        });
    }
}
