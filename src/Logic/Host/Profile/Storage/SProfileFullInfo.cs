/*
 * Gathers the parts of a profile into one object for storage and builds the client's profile from
 * it again. Each part has its own pair of converters, which this class calls one after the other.
 * What it adds is the decision about missing parts when a profile is loaded: two of them are
 * required, the others are replaced by new ones.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The parts of a stored profile.</summary>
public sealed class SProfileFullInfo
{
    public SProfileBase? Base { get; set; }

    public SProfileProgress? Progress { get; set; }

    public SProfileCollection? Collection { get; set; }

    public SProfileItems? Items { get; set; }

    public SProfileShop? Shop { get; set; }

    public SProfileQuests? Quests { get; set; }

    public SProfileContracts? Contracts { get; set; }

    public SProfileCampaign? Campaign { get; set; }

    public SProfileTutorial? Tutorial { get; set; }

    public SProfileArena? Arena { get; set; }

    public static SProfileFullInfo FromClientInfo(ProfileFullInfo x) => new()
    {
        Base = SProfileBase.FromClientInfo(x.Base),
        Progress = SProfileProgress.FromClientInfo(x.Progress),
        Collection = SProfileCollection.FromClientInfo(x.Collection),
        Items = SProfileItems.FromClientInfo(x.Items),
        Shop = SProfileShop.FromClientInfo(x.Shop),
        Quests = SProfileQuests.FromClientInfo(x.Quests),
        Contracts = SProfileContracts.FromClientInfo(x.Contracts),
        Campaign = SProfileCampaign.FromClientInfo(x.Campaign),
        Tutorial = SProfileTutorial.FromClientInfo(x.Tutorial),
        Arena = SProfileArena.FromClientInfo(x.Arena),
    };

    /// <summary>
    /// Without Base or Progress the conversion ends in an InvalidDataException. Another missing
    /// part is replaced by a new one and converted like a stored one, so its defaults apply: a
    /// profile without Items gets NextId 1, and one without Collection gets the team [0, 0, 0].
    /// </summary>
    public ProfileFullInfo ToClientInfo() => new()
    {
        Base = (Base ?? throw new InvalidDataException("The profile has no Base")).ToClientInfo(),
        Progress = (Progress ?? throw new InvalidDataException("The profile has no Progress")).ToClientInfo(),
        Collection = (Collection ?? new()).ToClientInfo(),
        Items = (Items ?? new()).ToClientInfo(),
        Shop = (Shop ?? new()).ToClientInfo(),
        Quests = (Quests ?? new()).ToClientInfo(),
        Contracts = (Contracts ?? new()).ToClientInfo(),
        Campaign = (Campaign ?? new()).ToClientInfo(),
        Tutorial = (Tutorial ?? new()).ToClientInfo(),
        Arena = (Arena ?? new()).ToClientInfo(),
    };
}
