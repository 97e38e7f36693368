namespace SceneEngine;

/// <summary>A plain element: what stands in it hangs by its own anchors.</summary>
public sealed class Box : Control;
