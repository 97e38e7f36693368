namespace OrvikClient.Platform;

/// <summary>What map data say about an object, to be looked at while one works on the game. The object takes its name from them.</summary>
public sealed class Attributes : Component
{
    private readonly bool useName;

    public string? kind { get; private set; }

    public string? detail { get; private set; }

    public string? _name { get; private set; }

    public IReadOnlyDictionary<string, object?> attributes { get; private set; } = new Dictionary<string, object?>();

    /// <summary>All of them as texts.</summary>
    public KeyValuePair<string, string?>[] attributesList { get; private set; } = [];

    public void loadWithDictionary(IReadOnlyDictionary<string, object?> dictionary)
    {
        kind = Find("kind") ?? Find("class") ?? kind;
        detail = Find("kind_detail") ?? detail;
        _name = Find("name") ?? _name;
        attributes = dictionary;
        attributesList = [.. dictionary.Select(x => KeyValuePair.Create(x.Key, x.Value?.ToString()))];
        Owner.Name = (useName ? _name : null) ?? kind ?? Owner.Name;

        string? Find(string key) => dictionary.GetValueOrDefault(key)?.ToString();
    }
}
