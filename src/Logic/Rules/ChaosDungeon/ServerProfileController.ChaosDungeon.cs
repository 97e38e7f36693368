using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<bool> TryUpdateChaosDungeonArenaMode() =>
        ServerProfile.S.Progress.Level >= StaticData.S.Settings.MinLevelForChaosDungeonArenaMode
            ? UpdateChaosDungeonArenaMode()
            : Task.FromResult(false);

    /// <summary>Every mode asks for another team. A stored mode without an end stays for good.</summary>
    private async Task<bool> UpdateChaosDungeonArenaMode()
    {
        var arena = ServerProfile.S.Arena;
        long now = GameplayTime.UtcTicks;
        if (arena.ChaosDungeonModeId != 0 && (arena.NextChaosDungeonModeTimeUtc <= 0 || now < arena.NextChaosDungeonModeTimeUtc))
            return false;
        var mode = StaticData.S.ChaosDungeonModes.Values.Where(x => x.DataId != arena.ChaosDungeonModeId).ToArray().RandomItem(rnd);
        if (mode == null)
            return Refuse<bool>("Error! ChaosDungeonModeData wasn't found");

        arena.ChaosDungeonModeId = mode.DataId;
        arena.NextChaosDungeonModeTimeUtc = now + mode.DurationInHours * TimeSpan.TicksPerHour;
        await SaveAndSendProfileChangesAsync(SetTeamByType(BattleTeamType.ChaosDungeon, null));
        return true;
    }
}
