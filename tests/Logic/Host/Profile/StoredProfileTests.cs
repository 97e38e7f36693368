using System.Text;
using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Host;

public class StoredProfileTests
{
    private static readonly Encoding Encoding = CryptographyUtils.DEFAULT_ENCODING;

    /// <summary>Players have such texts on their disks: no key may ever change.</summary>
    [Fact]
    public void The_stored_form_stays_as_it_is() => TestServer.Run(_ =>
    {
        string known = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "stored-profile.json")).Trim();
        var profile = Read(known);
        string text = Encoding.GetString(ProfilePackedDataHelper.ToText(SLocalDataStorage.FromClientInfo(profile), Formatting.Indented));
        Assert.Equal(known, text.ReplaceLineEndings("\n"));
    });

    [Fact]
    public void A_profile_comes_back_whole() => TestServer.Run(server =>
    {
        var profile = (ProfileFullInfo)new RecordFiller(1).Fill(typeof(ProfileFullInfo));
        profile.BuildVersion = server.System.BuildVersion;
        profile.Progress!.Upgrades = [1, 0.1f, 2.5f, 4];

        // These are not stored.
        profile.ServerPlayerId = profile.Base!.ServerPlayerId = 0;
        profile.Items!.ActiveItems.ForEach(x => x.Teleport = null);

        var packed = SLocalDataStorage.FromClientInfo(profile).ToRemote(checkNickname: false);
        profile.Base.MaxBattlePower = packed.MaxBattlePower;
        Assert.Equivalent(profile, ProfileSerialization.FromRemote(packed), strict: true);
    });

    [Fact]
    public void Files_of_older_builds_are_understood()
    {
        const string text = """
            {"Profile":{"Unknown":1,"Base":{"PlayerId":7,"PetId":null,"AccountType":null},"Progress":{"Level":3,"Resources":{"HardCurrency":50}},
            "Collection":{"Creatures":[{"DataRef":1,"Count":4},{"DataRef":2,"IsTeamMate":true,"Count":4,"CaughtByHandCount":1},
            {"DataRef":3,"IsTeamMate":true},{"DataRef":4,"IsTeamMate":true},{"DataRef":5,"IsTeamMate":true}]},"Items":{},
            "Shop":{"OffersContext":[{"dataRef":6,"minActivationTimeUTC":1},{"dataRef":6,"minActivationTimeUTC":2}]}}}
            """;
        var profile = Read(text);

        Assert.Equal(50, profile.GetResource(ResourceType.HardCurrency));
        Assert.Equal([2, 3, 4], profile.Collection!.BattleTeam);
        Assert.Equal([4, 1, 0, 0, 0], profile.Collection.Creatures.Select(x => x.CaughtByHandCount));
        Assert.Equal(1, profile.Items!.NextId);
        Assert.Equal([0, 0, 0], profile.Arena!.ChaosDungeonTeam);
        Assert.Equal(1, profile.Shop!.OffersContextMap[6].MinActivationTimeUTC);
    }

    private static ProfileFullInfo Read(string text) =>
        ProfilePackedDataHelper.FromText<SLocalDataStorage>(Encoding.GetBytes(text))!.ToClientInfo();
}
