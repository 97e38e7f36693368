/*
 * Joins two curves at a shared middle point and passes each request to the half that covers it.
 * Both halves take the outer t, so no caller has to rescale.
 */
namespace OrvikClient.Fx;

/// <summary>A smooth curve through three points, from 0 over 0.5 to 1.</summary>
public sealed class composite_bezier(int new_cache_size)
{
    private readonly @bezier path_0 = new(new_cache_size / 2, 0, 0.5f);
    private readonly @bezier path_1 = new(new_cache_size / 2, 0.5f, 1);

    public float Length => length(1);

    public void set(Vector3 new_p0, Vector3 new_v0, Vector3 new_p1, Vector3 new_v1, Vector3 new_p2, Vector3 new_v2)
    {
        // Both halves get the same middle point and direction, which keeps the joint free of a gap
        // or kink.
        path_0.set(new_p0, new_v0, new_p1, new_v1);
        path_1.set(new_p1, new_v1, new_p2, new_v2);
    }

    public Vector3 point(float t) => Half(t).point(t);

    /// <summary>Its length is that of the half.</summary>
    public Vector3 direction(float t) => Half(t).direction(t);

    public float length(float t) => t < 0.5f ? path_0.length(t) : path_0.length(0.5f) + path_1.length(t);

    public float find_t(float l)
    {
        float first = path_0.length(0.5f);
        // With halves of 3 and 5, a length of 4 asks path_1 for 1.
        return l < first ? path_0.find_t(l) : path_1.find_t(l - first);
    }

    private @bezier Half(float t) => t < 0.5f ? path_0 : path_1;
}
