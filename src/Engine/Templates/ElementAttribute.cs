namespace SceneEngine;

/// <summary>
/// Marks a component class whose element in a template makes an object of its own, with a <see cref="RectNode"/>, as controls do:
/// <c>&lt;Text name="lbTitle" text="Hello"/&gt;</c>. Derived classes do the same; the elements
/// of all other component classes are parts of the object around them.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ElementAttribute : Attribute
{
    /// <summary>The member that is meant when an outer template gives this control's name a value: <c>&lt;Pill lbCount="24"/&gt;</c>.</summary>
    public string? Value { get; init; }
}
