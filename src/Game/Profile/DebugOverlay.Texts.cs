using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <content>What the reports say.</content>
public sealed partial class DebugOverlay
{
    private const int EntriesPerView = 10;

    private static IEnumerable<string> DescribeGlobalTop() => DescribeTop(LeaderboardTypes.Global, "Global", static x =>
    {
        var row = (GlobalLeaderboardPlayerEntityData)x;
        return FormattableString.Invariant(
            $"R={row.Rating}, V={row.Victories_Count}, D={row.Defeats_Count}, UM={MinutesSince(row.Last_Ranked_Data_Modification_Utc)}, WR={row.Win_Rating:0.00}");
    });

    private static IEnumerable<string> DescribeDuelistsTop() => DescribeTop(LeaderboardTypes.Duelists, "Duelists", static x =>
    {
        var row = (DuelistsLeaderboardPlayerEntityData)x;
        return $"DP={row.Duelist_Points}, DV={row.Duel_Victories_Count}, DD={row.Duel_Defeats_Count}, UM={MinutesSince(row.Last_Duelist_Data_Modification_Utc)}";
    });

    private static IEnumerable<string> DescribeTop(LeaderboardTypes type, string name, Func<ILeaderboardPlayerEntityData, string> describe)
    {
        var board = Leaderboards[type];
        var rows = board.Rows.Select((x, i) => (Data: x, Place: i + 1)).ToList();
        if (board.CurrentPlayerOutsiderData is { } me)
            rows.Add((me.Data, me.Place));
        string update = Leaderboards.GetNextLeaderboardUpdateTime(type, out var next) ? FormattableString.Invariant($"{(next - GameplayTime.UtcNow).TotalMinutes:0.00} min") : "?";
        int shown = 0;
        foreach (var page in rows.Chunk(EntriesPerView))
        {
            yield return $"== {name} top (places {shown + 1}..{shown + page.Length}) ==\n"
                + $"Updates in {update}, total players={Leaderboards.GetLeaderboardTotalPlayersCount(type)}\n\n"
                + string.Join('\n', page.Select(x => x.Data.Id == ClientProfile.S.ServerPlayerId
                    ? $">>> {x.Place}. == YOU ==, {describe(x.Data)}"
                    : $"{x.Place}. {NameOf(x.Data.Nickname)}, {describe(x.Data)}"));
            shown += page.Length;
        }
    }

    private static IEnumerable<string> DescribeArenaGroup(int group, BattleArenaDebugData? data)
    {
        var settings = StaticData.S.RemoteGameData.Settings;
        return DescribeGroup(
            group,
            settings.ArenaBattlesMatchmakingGroupsMinBattlePowerValues,
            settings.ArenaBattlesMatchmakingGroupsBattlePowerSteps,
            data?.DataList ?? [],
            static x => FormattableString.Invariant(
                $"{NameOf(x.BattleData.Nickname)}, MBP={x.BattleDebugData.Max_Battle_Power}, R={x.BattleDebugData.Rating}, V={x.BattleDebugData.Victories_Count}, D={x.BattleDebugData.Defeats_Count}, WR={x.BattleDebugData.Win_Rating:0.00}"));
    }

    private static IEnumerable<string> DescribeDuelistGroup(int group, DuelistPlayerGroupsDebugData? data)
    {
        var settings = StaticData.S.RemoteGameData.Settings;
        return DescribeGroup(
            group,
            settings.DuelistsGroupsMinBattlePowerValues,
            settings.DuelistsGroupsBattlePowerSteps,
            data?.DataList ?? [],
            static x => $"{NameOf(x.BattleData.Nickname)}, MBP={x.BattleDebugData.Max_Battle_Power}, DP ={x.BattleData.Duelist_Points}, DV={x.BattleDebugData.Duel_Victories_Count}, DD={x.BattleDebugData.Duel_Defeats_Count}, R={x.BattleDebugData.Rating}");
    }

    private static IEnumerable<string> DescribeGroup<T>(int group, List<int> minValues, List<int> steps, List<T> players, Func<T, string> describe)
    {
        if (players.Count == 0)
            return ["No data!"];
        var (from, to) = BattlePowerGroups.RangeOf(group, minValues, steps);
        return players.Select((x, i) => (Line: $"{i}. {describe(x)}", Index: i)).Chunk(EntriesPerView).Select(page =>
            $"Group {group} - battle power = [{from}..{to})\nVariants: {page[0].Index}..{page[^1].Index} of {players.Count - 1}\n\n{string.Join('\n', page.Select(x => x.Line))}");
    }

    private static IEnumerable<string> Describe(ArenaMatchmakingBattleDataDebugReportRes? reply) => SplitReport(
        reply?.DebugReport,
        reply is { BattleData: { } player, DebugData: { } data }
            ? $"""
               Found player data:
               Name: {NameOf(player.Nickname)}
               Rating: {data.Rating}
               Battle power: {data.Max_Battle_Power}
               Victories: {data.Victories_Count}
               Defeats: {data.Defeats_Count}
               Win rating: {data.Win_Rating}
               """
            : "");

    private static IEnumerable<string> Describe(DuelistBattleDataDebugReportRes? reply) => SplitReport(
        reply?.DebugReport,
        reply is { BattleData: { } player, DebugData: { } data }
            ? $"""
               Found player data:
               Name: {NameOf(player.Nickname)}
               Duelist points: {player.Duelist_Points}
               Duel victories: {data.Duel_Victories_Count}
               Duel defeats: {data.Duel_Defeats_Count}
               Rating: {data.Rating}
               Max battle power: {data.Max_Battle_Power}
               Victories: {data.Victories_Count}
               Defeats: {data.Defeats_Count}
               Win rating: {data.Win_Rating}
               """
            : "");

    private static string Describe(LeaderboardPlayerEntityDetailsData details) => FormattableString.Invariant(
        $"""
         Level={details.Level},
         Damage_Upgrade={details.Damage_Upgrade},
         Catching_Time_Upgrade={details.Catching_Time_Upgrade},
         Catching_Distance_Upgrade={details.Catching_Distance_Upgrade},
         Chest_Distance_Upgrade={details.Chest_Distance_Upgrade},
         Team_Data size={details.Team_Data?.Length ?? 0}
         """);

    private static IEnumerable<string> SplitReport(string? report, string found) => report == null
        ? ["No data!"]
        : $"{FormatUtils.Plain(report)}\n{found}".Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Chunk(LinesPerPage).Select(x => string.Join('\n', x));

    private static string NameOf(byte[]? nickname) => FormatUtils.Plain(DataProtection.Decrypt(nickname) ?? "");

    private static string MinutesSince(DateTime utc) =>
        (GameplayTime.UtcNow - utc).TotalMinutes is var minutes and <= 7200 ? FormattableString.Invariant($"{minutes:0.00}") : "7200+";
}
