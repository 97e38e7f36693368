namespace OrvikClient.UI.Core;

/// <summary>The picture of a dialog: an icon of the theme or a sprite, by its name.</summary>
public readonly record struct DialogIcon(string? Name);
