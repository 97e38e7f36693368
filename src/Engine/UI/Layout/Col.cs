namespace SceneEngine;

/// <summary>Elements one below the other.</summary>
public sealed class Col : Stack
{
    /// <summary>On a broad screen they stand side by side.</summary>
    public bool Turns { get; set; }

    private protected override int Axis => Turns && Owner.GetCanvas() is { IsBroad: true } ? 0 : 1;
}
