using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>A battle leaves out abilities that nobody could fight with; the game's own must all be there.</summary>
public sealed class AbilitiesCanBeUsed : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content) =>
    [
        .. from creature in content.Data.Creatures.Values
           from type in Enum.GetValues<CreatureAbilityType>()
           let fault = creature.GetAbility(type)?.FindFault()
           where fault != null
           select new Fault(creature, $"{type} ability: {fault}"),
        .. from pet in content.Data.Pets.Values
           let fault = pet.BasicAbility?.FindFault()
           where fault != null
           select new Fault(pet, fault),
    ];
}
