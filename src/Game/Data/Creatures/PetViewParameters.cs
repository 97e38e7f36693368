namespace OrvikClient.Data;

/// <summary>A pet's picture and the look of its ability.</summary>
public sealed class PetViewParameters : IAsset
{
    [Names(typeof(Sprite))]
    public string? PetIcon { get; set; }

    public PetAbilityViewData bBasicAbility { get; set; } = new();
}
