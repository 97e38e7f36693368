namespace OrvikClient.Fx;

/// <summary>Lets the pictures of a material run over its surface: the main one and a mask, each at speeds drawn anew every frame.</summary>
public sealed class UVTextureMov_P : Component
{
    private readonly string MainTex = Material.MainTextureName;
    private readonly string MaskTex = "_Mask";
    private readonly Vector2 offset;
    private readonly RangeF scrollSpeedU;
    private readonly RangeF scrollSpeedV;
    private readonly Vector2 offsetMask;
    private readonly RangeF scrollSpeedUMask;
    private readonly RangeF scrollSpeedVMask;

    /// <summary>Where a picture that does not run on for ever comes to rest.</summary>
    private readonly bool IsLoopU = true;
    private readonly bool IsLoopV = true;
    private readonly Vector2 endOffset;
    private readonly bool IsLoopUMask = true;
    private readonly bool IsLoopVMask = true;
    private readonly Vector2 endOffsetMask;

    private Vector2 current;
    private Vector2 currentMask;

    protected override void OnEnable() => (current, currentMask) = (offset, offsetMask);

    protected override void OnUpdate()
    {
        if (Owner.GetComponent<Renderer>()?.Material is not { } material)
            return;
        current = new Vector2(
            Move(current.X, scrollSpeedU, IsLoopU ? null : endOffset.X), Move(current.Y, scrollSpeedV, IsLoopV ? null : endOffset.Y));
        currentMask = new Vector2(
            Move(currentMask.X, scrollSpeedUMask, IsLoopUMask ? null : endOffsetMask.X), Move(currentMask.Y, scrollSpeedVMask, IsLoopVMask ? null : endOffsetMask.Y));
        Place(material, MaskTex, currentMask);
        Place(material, MainTex, current);
    }

    private static void Place(Material material, string texture, Vector2 place)
    {
        if (material.Has(texture))
            material.SetPlacement(texture, Vector2.One, place);
    }

    private static float Move(float from, RangeF speed, float? end)
    {
        float to = from + Frame.Delta * (speed.min + (speed.max - speed.min) * Engine.Luck.NextSingle());
        return end is { } rest && (from == rest || from < rest != to < rest) ? rest : to;
    }
}
