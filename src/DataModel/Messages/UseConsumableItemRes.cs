/*
 * Names the used item's type; the egg id is null when there is none to report.
 */
namespace RuvAzor.Data;

public class UseConsumableItemRes : IServerResponse
{
    public ConsumableItemType ItemType { get; set; }

    public long? LastIncubationEggTypeId { get; set; }
}
