/*
 * Reports a quest update; the amounts start as an empty array, so check its length before
 * indexing.
 */
namespace RuvAzor.Data;

public class UpdateQuestsRes : IServerResponse
{
    public bool IsUpdated { get; set; }

    public long LastGeneratingTimeUTC { get; set; }

    public int[] AvailableQuestsAmount { get; set; } = [];
}
