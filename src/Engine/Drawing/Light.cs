namespace SceneEngine;

/// <summary>A light of the 3D world. A sun shines along the node's forward direction, a lamp from the node's place.</summary>
public sealed class Light : Component
{
    /// <summary>A lamp with a reach instead of a sun; lamps throw no shadows.</summary>
    public bool IsLamp { get; set; }

    public Color Color { get; set; } = Color.White;

    public float Intensity { get; set; } = 1;

    /// <summary>How far a lamp shines.</summary>
    public float Reach { get; set; } = 10;

    /// <summary>0 no shadows, 1 full ones.</summary>
    public float ShadowStrength { get; set; } = 1;

    internal override void Join() => Engine.Stage.LightList.Add(this);

    internal override void Leave() => Engine.Stage.LightList.Remove(this);
}
