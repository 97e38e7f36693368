namespace SceneEngine;

/// <summary>A field or property that a copy of the object begins afresh: it belongs to this one object's own life.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotCopiedAttribute : Attribute;
