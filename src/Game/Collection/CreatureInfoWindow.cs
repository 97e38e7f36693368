using OrvikClient.UI.Core;

namespace OrvikClient.Collection;

/// <summary>One creature of the player with all he can do for it.</summary>
public sealed class CreatureInfoWindow : PopupWindow;
