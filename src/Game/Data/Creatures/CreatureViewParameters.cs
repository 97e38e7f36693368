using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>A species' look: its template, its sizes, and which clips of its model it plays when.</summary>
public sealed partial class CreatureViewParameters : IAsset
{
    [Names(typeof(SceneObject))]
    public string creaturePrefabPath { get; set; } = "";

    [Names(typeof(Sprite))]
    public string? avatarImage { get; set; }

    public ViewSize viewSize { get; set; } = ViewSize.Medium;

    /// <summary>Beside people and everything else that stands on the map.</summary>
    public float mapScale { get; set; } = 1;

    /// <summary>Where the player's face would be hidden when he stands with it.</summary>
    public MapCover mapCover { get; set; } = MapCover.None;

    public float previewScale { get; set; } = 2;

    public float catchScale { get; set; } = 0.8f;

    public float battleScale { get; set; } = 0.8f;

    public float catchCameraHeight { get; set; } = 7.62f;

    public RandomIdleSet map { get; set; } = new();

    /// <summary>When the map's camera comes near.</summary>
    public MapZoomAnimations mapZoom { get; set; } = new();

    public PreviewAnimations preview { get; set; } = new();

    public CatchIdle cIdle { get; set; } = new();

    /// <summary>A feint.</summary>
    public CatchSimulateAttack cSimulateAttack { get; set; } = new();

    public CatchMoving cMoving { get; set; } = new();

    public CatchJump cJump { get; set; } = new();

    public CatchCompleted cCompleted { get; set; } = new();

    public CatchAttackFailed cAttackFailed { get; set; } = new();

    public CatchAttackPlayer cAttackPlayer { get; set; } = new();

    [Names(typeof(SceneEngine.Models.ClipData))]
    public string? bIdle { get; set; }

    [Names(typeof(SceneEngine.Models.ClipData))]
    public string? bMove { get; set; }

    [Names(typeof(SceneEngine.Models.ClipData))]
    public string? bHit { get; set; }

    [Names(typeof(SceneEngine.Models.ClipData))]
    public string? bDeath { get; set; }

    public AbilityViewData bBasicAttack { get; set; } = new();

    public AbilityViewData bAdditionalAttack { get; set; } = new();

    public AbilityViewData bUltimateAttack { get; set; } = new();

    public AbilityViewData? GetAbility(CreatureAbilityType type) => type switch
    {
        CreatureAbilityType.Basic => bBasicAttack,
        CreatureAbilityType.Additional => bAdditionalAttack,
        CreatureAbilityType.Ultimate => bUltimateAttack,
        _ => null,
    };
}
