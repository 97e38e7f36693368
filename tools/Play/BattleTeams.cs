using System.Globalization;
using BattleBed;
using OrvikClient.Battle;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace Play;

/// <summary>The teams of a battle as a script names them; opponents that it doesn't name are made up to suit the player's successes.</summary>
internal static class BattleTeams
{
    private const string Usual = "Lavamitt,Serelith,Owlumen";

    public static Func<BattleType, BattleDesc> Read(Words words)
    {
        string mine = words.AreOver ? Usual : words.Text("MINE");
        string? theirs = words.AreOver ? null : words.Text("THEIRS");
        return type =>
        {
            var team = Make(mine);
            return SampleBattles.Make(type, team, theirs == null ? FindOpponents(team) : Make(theirs));
        };
    }

    public static BattleCreatureDesc[] FindOpponents(BattleCreatureDesc[] team)
    {
        var me = ClientProfile.S;
        var found = new BattleBalancer().GenerateBattleDesc(new BattleBalancer.BattleInputData(
            me.Base.Nickname ?? "", me.Progress.Level, me.Progress.ArenaBattles, me.Progress.ArenaWinRatingRatio, team, StaticData.S.Creatures.Values));
        return found?.EnemyCreatures ?? throw new ScriptException("nobody suits this team");
    }

    private static BattleCreatureDesc[] Make(string names) => [.. names.Split(',').Select(static name =>
    {
        string[] parts = name.Split(':');
        int level = parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : ClientProfile.S.Progress.Level;
        return SampleBattles.MakeCreature(Species.Find(parts[0]), level);
    })];
}
