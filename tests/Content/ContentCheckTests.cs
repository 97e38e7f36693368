using System.Text;
using ContentTool.Checks;
using LibCore.Files;

namespace ContentTests;

/// <summary>Breaks the real content in one place and expects the fault to be named with its file and record.</summary>
public sealed class ContentCheckTests : IDisposable
{
    private static readonly string Authored = Path.Combine(AppContext.BaseDirectory, "authored");

    private readonly string folder = Directory.CreateTempSubdirectory("content").FullName;

    [Fact]
    public void The_games_own_content_keeps_every_rule() => Assert.Empty(ContentChecks.Run(Authored));

    [Theory]
    [InlineData("bosses", "\"DataRef\": 2,", "\"DataRef\": 99,", "bosses.json(6): error: BossData 3000: species 99 does not exist")]
    [InlineData("chests", "\"DataRef\": 3", "\"DataRef\": 33", "names the unknown species 33")]
    [InlineData("chests", "\"Type\": \"HardCurrency\"", "\"Type\": \"Gems\"", "reward 'Gems' is no resource")]
    [InlineData("chests", "\"Type\": \"Creature\", \"RandomItems\": 67", "\"Type\": \"Creature\", \"RandomItems\": 66", "must name the species to choose from")]
    [InlineData("chests", ", \"Probability\": 100", "", "needs a Probability")]
    [InlineData("chests", "\"Rarity\": \"Epic\", ", "", "Rarity is missing")]
    [InlineData("map-groups-ground", "\"ActivePeriods\": [\"00:00\", \"04:00\"],", "", "has no active period")]
    [InlineData("map-groups-ground", "\"DataRef\": 2001", "\"DataRef\": 2901", "Chests 2901 does not exist")]
    [InlineData("map-groups-ground", "\"PointCount\": 4", "\"PointCount\": 90", "fill more than half the grid")]
    [InlineData("creatures-common", "\"EffectType\": \"DecArmor\", ", "", "Ultimate ability: a Buff needs an EffectType")]
    [InlineData("creatures-rare", "\"Targets\": \"Melee\"", "\"Targets\": \"Random\"", "Additional ability: TargetsRange Near counts only for attacks")]
    [InlineData("pets", "\"Effect\": \"BurnEnergy\"", "\"Effect\": \"Stun\"", "a pet cannot use StunEffectData")]
    [InlineData("mine-shafts", "\"MiningPeriodHours\": 6", "\"MiningPeriodHours\": 7", "whole multiple")]
    [InlineData("shop-item-slots", "60101", "60201", "stands in two slots")]
    [InlineData("quests", "\"Rewards\": 83", "\"Rewards\": [{ \"Type\": \"SoftCurrency\", \"Count\": 70, \"Probability\": 100 }]", "must pay more coins in each tier")]
    [InlineData("shop-items", "\"Type\": \"HardCurrency\", \"Amount\": 60", "\"Type\": \"Resource\", \"Amount\": 60", "needs a price in coins or gems")]
    [InlineData("campaigns", "\"LocalizationDataRef\": 70102", "\"LocalizationDataRef\": 70101", "LocalizationDataRef 70101 is used twice")]
    [InlineData("ads-prizes", "\"HardCurrency\"", "\"Exp\"", "must not give Exp")]
    [InlineData("settings", "\"ShopUpdateMinutes\": 720", "\"ShopUpdateMinutes\": 0", "ShopUpdateMinutes must not be 0")]
    [InlineData("settings", "\"MigrationTable\": []", "\"MigrationTable\": [{ \"MinVersion\": 131, \"Command\": \"ResetShopItems\" }]", "at every start of build 131")]
    [InlineData("creatures-common", "[909, ", "[", "Health has 19 values for 20 levels")]
    [InlineData("../localization/hints", "\"fr\": \"Double-clique pour changer de magie.\"", "\"fr\": \"\"", "is missing in a language")]
    [InlineData("../localization/battle", "Kampf {0} von {1}", "Kampf {0}", "has different placeholders")]
    [InlineData("../localization/creatures", "$(taunt/effecttime)", "$(stun/effecttime)", "$(stun/effecttime) is no number of this ability")]
    [InlineData("creatures-rare", "BattleEffects/BadLuck", "BattleEffects/BadLuk", "CreatureData 12: 'BattleEffects/BadLuk' has no text")]
    [InlineData("bosses", "\"DataId\": 3000", "\"DataId\": 3900", "has no text Name under '#Bosses#3900'")]
    [InlineData("pets", "\"PrefabName\": \"Fibbet\"", "\"PrefabName\": \"Fibett\"", "there is no model 'Pets/Fibett'")]
    [InlineData("player-levels", "\"NeedExp\": 100,", "\"NeedExp\": 200,", "2 new common species bring only 130 Exp")]
    [InlineData("../remote-game-data", "\"GermanTitle\": \"Köderkorb\"", "\"GermanTitle\": \"\"", "BonusPackData 6102: GermanTitle is missing")]
    [InlineData("../remote-game-data", "\"PrefabName\": \"BaitBasket\"", "\"PrefabName\": \"BaitBaskets\"", "there is no look 'BaitBaskets' in ShopPacks")]
    public void A_broken_rule_is_named(string file, string good, string bad, string expected)
    {
        string target = Replace(file, good, bad);
        var faults = ContentChecks.Run(folder);
        Assert.Contains(faults, x => x.StartsWith(target, StringComparison.Ordinal) && x.Contains(expected, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("quests", "\n  {", "\n  ,{", "gamedata/quests.json: Something is missing. Path '[0]'")]
    [InlineData("quests", "\"Rewards\": 83", "\"Rewards\": null", "gamedata/quests.json: Something is missing. Path '[1].Rewards'")]
    public void What_is_missing_is_named_with_its_place(string file, string good, string bad, string expected)
    {
        Replace(file, good, bad);
        Assert.StartsWith(expected, Assert.Throws<FormatException>(() => ContentChecks.Run(folder)).Message, StringComparison.Ordinal);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Copies the content and changes one of its files, whose name comes back.</summary>
    private string Replace(string file, string good, string bad)
    {
        foreach (string path in Directory.EnumerateFiles(Authored, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(folder, Path.GetRelativePath(Authored, path));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(path, copy);
        }

        string target = Path.GetFullPath(Path.Combine(folder, "gamedata", file + ".json")), text = File.ReadAllText(target);
        Assert.Contains(good, text);
        SafeFile.Write(target, Encoding.UTF8.GetBytes(text.Replace(good, bad)));
        return Path.GetRelativePath(folder, target);
    }
}
