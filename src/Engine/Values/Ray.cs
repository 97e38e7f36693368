using System.Numerics;

namespace SceneEngine;

/// <summary>A half line; the direction has unit length.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray meets a plane in front of its origin; false when it runs beside it or away from it.</summary>
    public bool Meets(Vector3 planePoint, Vector3 planeNormal, out Vector3 point)
    {
        float slope = Vector3.Dot(Direction, planeNormal);
        float distance = Vector3.Dot(planePoint - Origin, planeNormal) / slope;
        bool meets = slope != 0 && distance >= 0;
        point = meets ? At(distance) : default;
        return meets;
    }
}
