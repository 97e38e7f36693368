using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("1a1789b4-b8a4-47ba-a03b-257a0a101dbc")]
public class ProfileQuests
{
    /// <summary>The start of the current period.</summary>
    public long LastGeneratingTimeUTC { get; set; }

    /// <summary>How many quests each map world may still give out in this period, by <see cref="MapLayerType"/>.</summary>
    public int[] AvailableQuestsAmount { get; set; } = [];

    public List<QuestItemInfo> Quests { get; set; } = [];
}
