using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>Who may fight in the chaos dungeon today.</summary>
public static class ChaosDungeon
{
    private const string Yellow = "ffe14d";

    private static readonly LogCat Log = new("UI");

    /// <summary>The rules of the day; none before the first ones are drawn, or when the game data does not know them.</summary>
    public static BattleArenaModifierPresetData? FindPreset()
    {
        long modeId = ClientProfile.S.Arena.ChaosDungeonModeId;
        if (modeId == 0)
            return null;
        if (!StaticData.S.ChaosDungeonModes.TryGetValue(modeId, out var mode))
            Log.LogError($"ChaosDungeonMode data wasn't found for Id {modeId}");
        else if (!StaticData.S.BattleArenaModifierPresets.TryGetValue(mode.ModifierPresetDataRef, out var preset))
            Log.LogError($"BattleArenaModifierPreset data wasn't found for Id {mode.ModifierPresetDataRef}");
        else
            return preset;
        return null;
    }

    /// <summary>Who is let in or kept out, with the names of the kinds in yellow.</summary>
    public static string Describe(BattleArenaModifierPresetData preset)
    {
        string?[] names =
        [
            preset.CreatureTypesArenaModifier?.LocDescription,
            preset.CreatureClassificationsArenaModifier?.LocDescription,
            preset.CreatureElementalsArenaModifier?.LocDescription,
        ];
        return string.Join('\n', preset.LocDescription.Split('\n').Select(x => x.Length > 0 && names.Contains(x) ? FormatUtils.Colored(Yellow, x) : x));
    }
}
