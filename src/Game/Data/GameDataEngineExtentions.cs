using OrvikClient.Battle;
using OrvikClient.Catching;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Data;

/// <summary>Whether an item can be used where the player is now, and what kind of thing it is.</summary>
public static class GameDataEngineExtentions
{
    public static bool CanUseConsumableItem(this ResourceType resType)
    {
        if (!resType.TryToConsumableType(out _) || !Server.S.Logic.IsAvailableResource(resType))
            return false;
        return GlobalSettings.S.LoadParameters(resType)?.usage switch
        {
            UsageMode.Map => CanUseInMap(resType),
            UsageMode.MapWithGPS => !TutorialOnMap && CanUseInMap(resType),
            UsageMode.Catching => CatchManager.S != null,
            UsageMode.Battle => BattleManager.S != null,
            _ => false,
        };
    }

    public static bool CanUseConsumableItem(this RewardType rType) => rType.TryToResourceType(out var resource) && resource.CanUseConsumableItem();

    public static bool CanUseInMap(this ResourceType resType) =>
        Map3D.S != null && WindowManager.S?.GetWindow<MainWindow>() != null && StaticData.S.ConsumableItems.GetValueOrDefault(resType).ActiveInCurrentWorld();

    public static bool IsPetEggItem(this ResourceType resType) => LogicalTypeOf(resType) == ResourceLogicalType.DragonEgg;

    public static bool IsPetItem(this ResourceType resType) => LogicalTypeOf(resType) == ResourceLogicalType.Pet;

    private static bool TutorialOnMap => App.TutorialManager.TutorialActive;

    private static ResourceLogicalType? LogicalTypeOf(ResourceType type) => StaticData.S.Resources.GetValueOrDefault(type)?.LogicalType;
}
