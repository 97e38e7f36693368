namespace SceneEngine;

/// <summary>One line of a <see cref="Dropdown"/>, with whatever it stands for.</summary>
public sealed record DropdownOption(string Text, object? Value = null);
