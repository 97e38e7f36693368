namespace RuvAzor.Data;

/// <summary>A static record that derives some of its values once, right after it has been read from its authored form.</summary>
public interface ICalculatedValuesHolder
{
    void CalculateValues(FullClientData data);
}
