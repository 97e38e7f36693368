using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("376a26e9-b8c0-44cc-8263-38103e114cf4")]
public class ProfileFullInfo
{
    public int BuildVersion { get; set; }

    public long ServerPlayerId { get; set; }

    public ProfileBase? Base { get; set; }

    public ProfileProgress? Progress { get; set; }

    public ProfileCollection? Collection { get; set; }

    public ProfileItems? Items { get; set; }

    public ProfileShop? Shop { get; set; }

    public ProfileQuests? Quests { get; set; }

    public ProfileContracts? Contracts { get; set; }

    public ProfileCampaign? Campaign { get; set; }

    public ProfileTutorial? Tutorial { get; set; }

    public ProfileArena? Arena { get; set; }
}
