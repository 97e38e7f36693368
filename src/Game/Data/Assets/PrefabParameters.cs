using Newtonsoft.Json;

namespace OrvikClient.Data;

/// <summary>The looks of one record of the game data.</summary>
public abstract class PrefabParameters<T> : IAsset
    where T : class
{
    [JsonIgnore]
    public T? Data { get; set; }
}
