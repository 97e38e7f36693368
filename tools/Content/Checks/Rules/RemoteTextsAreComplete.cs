using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>Texts of the remote game data stand in the records themselves, one member for each language.</summary>
public sealed class RemoteTextsAreComplete : IContentCheck
{
    private static readonly string[] Languages = ["English", "Russian", "French", "German"];

    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from record in content.RemoteData.BonusPacks.Concat<object>(content.RemoteData.GameUpdates).Concat(content.RemoteData.UpdateNotices)
        from property in record.GetType().GetProperties()
        where Array.Exists(Languages, x => property.Name.StartsWith(x, StringComparison.Ordinal)) && string.IsNullOrWhiteSpace((string?)property.GetValue(record))
        select new Fault(record, $"{property.Name} is missing");
}
