/*
 * Answers whether a catch began and what it cost, null for nothing.
 */
namespace RuvAzor.Data;

public class CreatureCatchBeginRes : IServerResponse
{
    public bool IsStarted { get; set; }

    public ResourceInfo? SpentResource { get; set; }
}
