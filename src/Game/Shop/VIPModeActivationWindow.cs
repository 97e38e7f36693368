using OrvikClient.UI.Core;

namespace OrvikClient.Shop;

/// <summary>The player is a VIP now.</summary>
public sealed class VIPModeActivationWindow : BaseWindow
{
    public override void OnBackButtonPressed()
    {
    }
}
