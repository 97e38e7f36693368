using OrvikClient.UI.Core;

namespace OrvikClient.Collection;

/// <summary>What the player carries.</summary>
public sealed class InventoryWindow : PopupWindow;
