using OrvikClient.Helpers;

namespace OrvikClient.Platform;

/// <summary>Everything that is bought in the shop goes through here.</summary>
public sealed class IAPController : Singleton<IAPController>
{
    /// <param name="force">Also when the store is ready already.</param>
    public void Initialize(bool force)
    {
    }
}
