using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Core;

/// <summary>A text of a dialog, given by its key or as it is to be read.</summary>
public readonly record struct DialogText(string Value)
{
    public static implicit operator DialogText(LocKey key) => new(Localizer.Get(key));

    public static implicit operator DialogText(string? text) => new(text ?? "");

    public override string ToString() => Value;
}
