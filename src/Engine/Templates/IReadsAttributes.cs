namespace SceneEngine;

/// <summary>A component that reads some attributes of its object's element itself, because they are no plain members.</summary>
public interface IReadsAttributes
{
    /// <summary>False when the attribute is none of its own. Wrong values throw a <see cref="FormatException"/>.</summary>
    bool ReadAttribute(string name, string value);
}
