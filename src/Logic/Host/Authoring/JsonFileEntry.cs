namespace RuvAzor.Host;

/// <summary>One authored file of static data. Its first line names the class of its records: <c>//@[RuvAzor.Data.ChestData]</c>.</summary>
public sealed class JsonFileEntry
{
    /// <summary>Filled by the loader from the first line.</summary>
    public Type? Type { get; set; }

    /// <summary>For messages only.</summary>
    public string FileName { get; set; } = "";

    public string Json { get; set; } = "";
}
