using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>Values that would divide by zero, repeat every second or hide everything.</summary>
public sealed class SettingsAreSet : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var s = content.Data.Settings;
        var values = new (string Name, double Value)[]
        {
            (nameof(s.MapGeneration.QuadSizeMeters), s.MapGeneration.QuadSizeMeters),
            (nameof(s.MapGeneration.GridCount), s.MapGeneration.GridCount),
            (nameof(s.MapGeneration.MinPointsOfInterestDistance), s.MapGeneration.MinPointsOfInterestDistance),
            (nameof(s.MapGeneration.MaxPointsOfInterestPerQuad), s.MapGeneration.MaxPointsOfInterestPerQuad),
            (nameof(s.MapGeneration.PortalPositionSearchAttempts), s.MapGeneration.PortalPositionSearchAttempts),
            (nameof(s.MaxVisibleDistance), s.MaxVisibleDistance),
            (nameof(s.MaxSearchDistance), s.MaxSearchDistance),
            (nameof(s.CreatureAndChestInteractionRadius), s.CreatureAndChestInteractionRadius),
            (nameof(s.NearGroupMaxDistance), s.NearGroupMaxDistance),
            (nameof(s.MapGroupsUpdateFreqSec), s.MapGroupsUpdateFreqSec),
            (nameof(s.EventCheckingIntervalSec), s.EventCheckingIntervalSec),
            (nameof(s.MagicCrystalsMinAmount), s.MagicCrystalsMinAmount),
            (nameof(s.MaxCreatureLevel), s.MaxCreatureLevel),
            (nameof(s.MaxCreatureStars), s.MaxCreatureStars),
            (nameof(s.Shop.ShopUpdateMinutes), s.Shop.ShopUpdateMinutes),
            (nameof(s.System.KeepAlivePeriodSec), s.System.KeepAlivePeriodSec),
            (nameof(s.System.ProfileUploadIntervalSec), s.System.ProfileUploadIntervalSec),
            (nameof(s.System.DuelistInfoRequestsIntervalSec), s.System.DuelistInfoRequestsIntervalSec),
            (nameof(s.DefaultCharacterParams.HumanWorldSpeed), s.DefaultCharacterParams.HumanWorldSpeed),
            (nameof(s.DefaultCharacterParams.CatchingDistance), s.DefaultCharacterParams.CatchingDistance),
            (nameof(s.BattleBalancer.Health), s.BattleBalancer.Health),
            (nameof(s.BattleBalancer.LevelRanges), s.BattleBalancer.LevelRanges.Length),
            (nameof(s.TiersData.Tiers), s.TiersData.Tiers.Length),
        };
        foreach (var (name, value) in values)
        {
            if (value <= 0)
                yield return new Fault(s, $"{name} must not be {value}");
        }

        if (s.ArenaBattleOpponentChangeResPrice == null || s.GladiatorArenaBattleOpponentChangeResPrice == null)
            yield return new Fault(s, "needs the prices of another opponent");
        if (!content.Data.Characters.ContainsKey(s.DefaultPlayerParams.DefaultCharacterDataRef)
            || !content.Data.Characters.ContainsKey(s.DefaultPlayerParams.RescuedCharacterDataRef))
            yield return new Fault(s, "names an unknown character");
    }
}
