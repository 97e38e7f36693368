namespace OrvikClient.Map;

/// <summary>What the game has put at a real place.</summary>
public sealed class PointOfInterestView : PlaceItemView;
