namespace OrvikClient.Fx;

/// <summary>Passes the finished picture of the camera beside it through a material.</summary>
public sealed class BasicPostFx : Component
{
    private readonly Material? material;

    private Material? materialInstance;

    /// <summary>This one's own copy; none without a material.</summary>
    public Material? GetMaterial() => materialInstance ??= material?.Copy();

    protected override void OnEnable()
    {
        if (GetMaterial() is { } effect)
            Owner.GetComponent<Camera>()?.Effects.Add(effect);
    }

    protected override void OnDisable()
    {
        if (materialInstance != null)
            Owner.GetComponent<Camera>()?.Effects.Remove(materialInstance);
    }
}
