namespace OrvikClient.Map;

/// <summary>What a pet has dug up.</summary>
public sealed class PetDigItemView : PlaceItemView;
