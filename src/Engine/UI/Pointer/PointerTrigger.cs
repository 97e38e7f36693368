using System.Numerics;

namespace SceneEngine;

/// <summary>Hands pointer events of an element to actions that are listed at run time.</summary>
public sealed class PointerTrigger : Component, IPointerTarget, IStopsPointer
{
    /// <summary>What happens at which event; may be cleared and filled anew at any time.</summary>
    [NotCopied]
    public List<(PointerEventKind Kind, Action<PointerData> Action)> Entries { get; } = [];

    public bool Wants(PointerEventKind kind) => Entries.Exists(x => x.Kind == kind);

    public bool Stops(Vector2 place) => Entries.Count > 0 && Rect.LocalRect.Contains(place);

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        foreach (var entry in Entries.Where(x => x.Kind == kind).ToArray())
            entry.Action(data);
    }
}
