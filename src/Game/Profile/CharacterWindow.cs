using OrvikClient.Logic;
using OrvikClient.UI.Core;

namespace OrvikClient.Profile;

/// <summary>The player, his characters and pets.</summary>
public sealed class CharacterWindow : PopupWindow
{
    public enum CharacterWindowMode
    {
        CharacterConfig = 0,
        PlayerProfile = 1,
        PetProfile = 2,
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public CharacterWindowMode Mode { get; set; }

        public ProfileShortInfo? Profile { get; set; }
    }
}
