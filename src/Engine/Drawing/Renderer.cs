namespace SceneEngine;

/// <summary>Something to be seen in the 3D world. It only says what; the window reads it from <see cref="Stage.Renderers"/> and draws.</summary>
public abstract class Renderer : Component
{
    private Material[] materials = [];

    [NotCopied]
    private bool ownsMaterials;

    public bool CastsShadows { get; set; } = true;

    public bool ReceivesShadows { get; set; } = true;

    /// <summary>Among things that shine through each other the higher one is drawn later, whatever the distance.</summary>
    public int Order { get; set; }

    /// <summary>False while no camera saw it in the last drawn frame.</summary>
    [NotCopied]
    public bool IsOnScreen { get; set; } = true;

    /// <summary>One material a slot, shared with everybody else who uses it.</summary>
    public IReadOnlyList<Material> SharedMaterials
    {
        get => materials;
        set => (materials, ownsMaterials) = ([.. value], false);
    }

    /// <summary>The first slot's shared material.</summary>
    public Material? SharedMaterial
    {
        get => materials.FirstOrDefault();
        set => SharedMaterials = value == null ? [] : [value];
    }

    /// <summary>Materials of this renderer alone, copied from the shared ones when first asked for.</summary>
    public IReadOnlyList<Material> Materials
    {
        get
        {
            if (!ownsMaterials)
                (materials, ownsMaterials) = ([.. materials.Select(x => x.Copy())], true);
            return materials;
        }
    }

    /// <summary>The first slot's own material.</summary>
    public Material? Material => Materials.FirstOrDefault();

    /// <summary>The upright box around it in the world.</summary>
    public abstract Bounds Bounds { get; }

    internal override void Join() => Engine.Stage.RendererList.Add(this);

    internal override void Leave() => Engine.Stage.RendererList.Remove(this);
}
