/*
 * Looks by reflection through the enumeration properties of all authored objects and reports
 * values that their type does not define.
 */
using LibCore.Serialization;
using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>Many enumerations have no value 0, so that a member left out has no meaning.</summary>
public sealed class EnumerationsAreSet : IContentCheck
{
    /// <summary>
    /// Indexers are skipped because GetValue needs an index for them; read-only and BinIgnore
    /// properties are not checked.
    /// </summary>
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from found in content.FindAll<object>()
        from property in found.Item.GetType().GetProperties()
        where property is { CanWrite: true, PropertyType.IsEnum: true } && !property.IsDefined(typeof(BinIgnoreAttribute), inherit: true) && property.GetIndexParameters().Length == 0
        let value = property.GetValue(found.Item)!
        where !Enum.IsDefined(property.PropertyType, value)
        select new Fault(found.Record, $"{property.Name} is missing");
}
