using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>The chaos dungeon changes its rules, so it needs two; a gladiator run is as long as its table.</summary>
public sealed class ArenasAreComplete : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        if (data.ChaosDungeonModes.Count < 2 || data.GladiatorArenaSettings.Length == 0)
            yield return new Fault(data.Settings, "needs two modes of the chaos dungeon and a victory in the gladiator arena");
        foreach (var mode in data.ChaosDungeonModes.Values)
        {
            if (mode.DurationInHours < 1 || !data.BattleArenaModifierPresets.ContainsKey(mode.ModifierPresetDataRef))
                yield return new Fault(mode, "needs a duration and a known modifier preset");
        }
    }
}
