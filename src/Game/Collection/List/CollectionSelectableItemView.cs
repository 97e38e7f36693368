namespace OrvikClient.Collection;

/// <summary>A creature that can be chosen for a team.</summary>
public sealed class CollectionSelectableItemView : CollectionItemView;
