using OrvikClient.Collection;
using OrvikClient.UI.Core;

namespace OrvikClient.Bag;

/// <summary>What the player carries.</summary>
public sealed class InventoryWindow : PopupWindow;
