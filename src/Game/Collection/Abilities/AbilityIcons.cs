using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Collection;

internal static class AbilityIcons
{
    public static string Of(ICreatureInfoModel model, CreatureAbilityType type) =>
        model.Params?.View.GetAbility(type)?.icon is { Length: > 0 } icon ? icon : UIGlobals.S.defaultAbilityIcon;
}
