/*
 * Pairs a resource type with the amount of it that a star step requires.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreatureStarRatingRequiredItemData : Record
{
    public ResourceType Type { get; set; }

    public int Amount { get; set; }

    protected override void Fields(FieldStream f)
    {
        Type = f.ResourceType(Type);
        Amount = f.Int32(Amount);
    }
}
