/*
 * Gathers the parts of a profile in one object that can be whole or partial. A null part means
 * that it is not included, and Changes turns the non-null parts into flags, so the flags cannot
 * disagree with the content. A new part needs its property, a flag in ProfileUpdateFlags and a
 * term in Changes.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>
/// All that the game remembers about a player. Where only some parts have changed, the others are missing.
/// </summary>
[BinSerializable("376a26e9-b8c0-44cc-8263-38103e114cf4")]
public class ProfileFullInfo : IBinSerializable
{
    /// <summary>
    /// This and ServerPlayerId have no flag, so Changes does not tell whether they are set.
    /// </summary>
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

    /// <summary>The parts that are present.</summary>
    [JsonIgnore]
    public ProfileUpdateFlags Changes =>
        FlagOf(Base, ProfileUpdateFlags.Base)
        | FlagOf(Tutorial, ProfileUpdateFlags.Tutorial)
        | FlagOf(Progress, ProfileUpdateFlags.Progress)
        | FlagOf(Collection, ProfileUpdateFlags.Collection)
        | FlagOf(Items, ProfileUpdateFlags.Items)
        | FlagOf(Shop, ProfileUpdateFlags.ShopItems)
        | FlagOf(Quests, ProfileUpdateFlags.Quests)
        | FlagOf(Campaign, ProfileUpdateFlags.Campaign)
        | FlagOf(Contracts, ProfileUpdateFlags.Contracts)
        | FlagOf(Arena, ProfileUpdateFlags.Arena);

    /// <summary>
    /// Tests presence only: a part that is an empty object still counts. With just Base and Shop
    /// set, Changes is 1 | 32 = 33.
    /// </summary>
    private static ProfileUpdateFlags FlagOf(object? part, ProfileUpdateFlags flag) =>
        part != null ? flag : ProfileUpdateFlags.None;
}
