namespace SceneEngine;

/// <summary>Elements one below the other.</summary>
public sealed class Col : Stack
{
    private protected override int OwnAxis => 1;
}
