namespace OrvikClient.Data;

/// <summary>A pet's ability: all delays count from its start.</summary>
public sealed class PetAbilityViewData
{
    [Names(typeof(Sprite))]
    public string? AbilityIcon { get; set; }

    public float DelayPetFxSec { get; set; }

    /// <summary>On the pet.</summary>
    [Names(typeof(SceneObject))]
    public string? StartFxPrefab { get; set; }

    public float DelayTargetFxSec { get; set; }

    /// <summary>On whoever it meets.</summary>
    [Names(typeof(SceneObject))]
    public string? TargetFxPrefab { get; set; }

    public float DelayApplyAbilitySec { get; set; }
}
