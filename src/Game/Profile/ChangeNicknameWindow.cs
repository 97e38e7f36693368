using OrvikClient.UI.Core;

namespace OrvikClient.Profile;

/// <summary>The player chooses his name.</summary>
public sealed class ChangeNicknameWindow : PopupWindow
{
    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>False for the first name: he has to have one.</summary>
        public bool CanCancel { get; set; }

        /// <summary>Stands in the field at first instead of the present name.</summary>
        public string? NicknameOverride { get; set; }
    }
}
