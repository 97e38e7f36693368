namespace RuvAzor.Data;

/// <summary>A property that authored tables don't write: the loader numbers the records in the order of the file.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AutoIncrementAttribute : Attribute
{
    public int StartValue { get; set; } = 1;

    public int Step { get; set; } = 1;
}
