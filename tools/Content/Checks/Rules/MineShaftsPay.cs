using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>The mining time must be whole periods, or the last one is never paid.</summary>
public sealed class MineShaftsPay : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from shaft in content.Data.MineShafts.Values
        where shaft.MiningPeriodHours <= 0 || shaft.MiningTimeDurationHours <= 0 || shaft.MiningTimeDurationHours % shaft.MiningPeriodHours != 0
        select new Fault(shaft, "MiningTimeDurationHours must be a whole multiple of MiningPeriodHours");
}
