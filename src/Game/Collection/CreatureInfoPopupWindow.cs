using OrvikClient.UI.Core;

namespace OrvikClient.Collection;

/// <summary>The card of a creature, to read only.</summary>
public sealed class CreatureInfoPopupWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        public required ICreatureInfoModel Model { get; init; }
    }
}
