namespace SceneEngine;

/// <summary>The callbacks of a component, in the order of its life.</summary>
[Flags]
internal enum Callbacks
{
    None = 0,
    Create = 1,
    Enable = 2,
    Start = 4,
    Update = 8,
    Animate = 16,
    LateUpdate = 32,
    Simulate = 64,
    Disable = 128,
    Destroy = 256,
    EachFrame = Update | Animate | LateUpdate | Simulate,
}
