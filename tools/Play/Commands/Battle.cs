using System.Globalization;
using OrvikClient.App;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace Play.Commands;

internal sealed class Battle : IPlayCommand
{
    private static readonly string[] Usual = ["Lavamitt,Serelith,Owlumen", "Puddlump,Kilnback,Dandelop"];

    public string Usage => "battle TYPE [MINE] [THEIRS]";

    public string Help => "goes from the map into a battle; teams are species such as Lavamitt,Serelith:12,Owlumen, with the player's level or their own";

    public Action<PlayedGame> Read(Words words)
    {
        var type = words.Choice<BattleType>("TYPE");
        string mine = words.AreOver ? Usual[0] : words.Text("MINE"), theirs = words.AreOver ? Usual[1] : words.Text("THEIRS");
        return game =>
        {
            game.WaitForGame();
            game.Finish(StateManager.S.SwitchToBattleAsync(Make(type, MakeTeam(mine), MakeTeam(theirs))));
        };
    }

    private static BattleCreatureDesc[] MakeTeam(string names) => [.. names.Split(',').Select(static name =>
    {
        string[] parts = name.Split(':');
        var species = Species.Find(parts[0]);
        int level = Math.Clamp(parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : ClientProfile.S.Progress.Level, 1, species.BattlePower.Length);
        const int own = BattleCreatureExtensions.AtCreatureLevel;
        return species.ToBattleDesc(level, stars: 0, own, own, own);
    })];

    /// <summary>What each kind is about is the first thing of its kind in the game data.</summary>
    private static BattleDesc Make(BattleType type, BattleCreatureDesc[] mine, BattleCreatureDesc[] theirs)
    {
        var profile = ClientProfile.S;
        var data = StaticData.S;
        bool isPerson = type is BattleType.Arena or BattleType.Duel or BattleType.GladiatorArena or BattleType.EnemyAssault or BattleType.ChaosDungeon;
        var desc = new BattleDesc
        {
            BattleType = type,
            PlayerName = profile.Base.Nickname,
            PlayerLevel = profile.Progress.Level,
            PlayerCharacterId = profile.Base.CharacterDataRef ?? 0,
            PlayerCreatures = mine,
            PlayerBattlePower = mine.Sum(static x => x.CurrentBattlePower),
            EnemyName = isPerson ? DataProtection.Encrypt("Maribel") : null,
            EnemyLevel = theirs.Max(static x => x.Level),
            EnemyCharacterId = isPerson ? data.Characters.Values.Last(static x => x.AvailableToPlayer).DataId : 0,
            EnemyCreatures = theirs,
            EnemyBattlePower = theirs.Sum(static x => x.CurrentBattlePower),
        };
        theirs[theirs.Length / 2].IsLeader = !isPerson && type != BattleType.Debug;
        switch (type)
        {
            case BattleType.Mission:
                var campaign = data.Campaigns.Values.First(static x => x.Missions.Any(static m => m is BattleMissionData));
                desc.CampaignType = CampaignTypes.Battle;
                desc.Mission = new MissionDesc(campaign.DataId, campaign.Missions.First(static x => x is BattleMissionData).DataId);
                break;
            case BattleType.Amulet:
                desc.BossDataId = theirs[theirs.Length / 2].DataRef;
                break;
            case BattleType.BossBattle:
                desc.BossBattleDataId = data.Bosses.Keys.Min();
                desc.MapItem = default(MapItemDesc);
                break;
            case BattleType.PointOfInterestBossBattle:
                desc.POIType = default(PointOfInterestType);
                desc.MapItem = default(MapItemDesc);
                break;
            case BattleType.Duel or BattleType.MineShaftCapture:
                desc.MapItem = default(MapItemDesc);
                desc.MineShaftDataId = data.MineShafts.Keys.Min();
                break;
        }

        return desc;
    }
}
