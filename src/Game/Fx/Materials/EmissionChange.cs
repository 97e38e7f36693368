namespace OrvikClient.Fx;

/// <summary>A model that shines by itself, more and less.</summary>
public sealed class EmissionChange : Component
{
    private const float Gamma = 1 / 2.2f;

    private readonly float mini = 0.15f;
    private readonly float maxi = 1;
    private readonly float TimeMultiplier = 0.5f;

    protected override void OnUpdate()
    {
        float range = maxi - mini, way = Frame.Time * TimeMultiplier % (2 * range);
        float light = MathF.Pow(mini + Math.Min(way, 2 * range - way), Gamma);
        Owner.GetComponent<Renderer>()?.Material?.Set("_EmissionColor", Color.White * light);
    }
}
