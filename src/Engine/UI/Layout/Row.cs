namespace SceneEngine;

/// <summary>Elements side by side.</summary>
public class Row : Stack
{
    private protected override int OwnAxis => 0;
}
