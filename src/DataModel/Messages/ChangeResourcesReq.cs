/*
 * Carries a batch of resource changes in one message; empty by default.
 */
namespace RuvAzor.Data;

public class ChangeResourcesReq : IServerResponse
{
    public List<ResourceChangeDelta> Changes { get; set; } = [];
}
