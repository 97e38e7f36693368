using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("1a1789b4-b8a4-47ba-a03b-257a0a101dbc")]
public class ProfileQuests
{
    public long LastGeneratingTimeUTC { get; set; }

    public int[] AvailableQuestsAmount { get; set; } = [];

    public List<QuestItemInfo> Quests { get; set; } = [];
}
