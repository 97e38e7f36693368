namespace OrvikClient.Helpers;

/// <summary>Angles, turns and poses.</summary>
public static partial class Math3D
{
    private const float HalfPi = 1.5707964f;

    public static float SignedDotProduct(Vector3 vectorA, Vector3 vectorB, Vector3 normal) => Vector3.Dot(Vector3.Cross(normal, vectorA), vectorB);

    /// <summary>Degrees, with the sign of the turn about the normal.</summary>
    public static float SignedVectorAngle(Vector3 referenceVector, Vector3 otherVector, Vector3 normal)
    {
        float lengths = referenceVector.Length() * otherVector.Length();
        float angle = lengths == 0 ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(referenceVector, otherVector) / lengths, -1, 1)) * Rotation.ToDegrees;
        return SignedDotProduct(referenceVector, otherVector, normal) >= 0 ? angle : -angle;
    }

    /// <summary>Radians; both have unit length.</summary>
    public static float AngleVectorPlane(Vector3 vector, Vector3 normal) => HalfPi - MathF.Acos(Vector3.Dot(vector, normal));

    /// <summary>Radians; both have unit length.</summary>
    public static float DotProductAngle(Vector3 vec1, Vector3 vec2) => MathF.Acos(Math.Clamp(Vector3.Dot(vec1, vec2), -1, 1));

    public static Vector3 AddVectorLength(Vector3 vector, float size) => vector * ((vector.Length() + size) / vector.Length());

    public static Vector3 SetVectorLength(Vector3 vector, float size) => Normalize(vector) * size;

    /// <summary>The turn that leads from A to B.</summary>
    public static Quaternion SubtractRotation(Quaternion B, Quaternion A) => Quaternion.Inverse(A) * B;

    /// <summary>B first, then A.</summary>
    public static Quaternion AddRotation(Quaternion A, Quaternion B) => A * B;

    public static Vector3 TransformDirectionMath(Quaternion rotation, Vector3 vector) => Vector3.Transform(vector, rotation);

    public static Vector3 InverseTransformDirectionMath(Quaternion rotation, Vector3 vector) => Vector3.Transform(vector, Quaternion.Inverse(rotation));

    /// <summary>Turns a vector as a thing that goes from one rotation to another.</summary>
    public static Vector3 RotateVectorFromTo(Quaternion from, Quaternion to, Vector3 vector) => TransformDirectionMath(
        from, TransformDirectionMath(SubtractRotation(to, from), InverseTransformDirectionMath(from, vector)));

    public static Vector3 GetForwardVector(Quaternion q) => Vector3.Transform(Vector3.UnitZ, q);

    public static Vector3 GetUpVector(Quaternion q) => Vector3.Transform(Vector3.UnitY, q);

    public static Vector3 GetRightVector(Quaternion q) => Vector3.Transform(Vector3.UnitX, q);

    /// <summary>Of a matrix that vectors stand left of, as everywhere in the engine: what it makes of forward and up.</summary>
    public static Quaternion QuaternionFromMatrix(Matrix4x4 m) => Rotation.Look(new Vector3(m.M31, m.M32, m.M33), new Vector3(m.M21, m.M22, m.M23));

    public static Vector3 PositionFromMatrix(Matrix4x4 m) => m.Translation;

    /// <summary>Turns the object so that its own given forward and up directions come to lie along the others.</summary>
    public static void LookRotationExtended(
        SceneObject obj, Vector3 alignWithVector, Vector3 alignWithNormal, Vector3 customForward, Vector3 customUp) =>
        obj.Node.Rotation = Rotation.Look(alignWithVector, alignWithNormal) * Quaternion.Inverse(Rotation.Look(customForward, customUp));

    /// <summary>As <see cref="LookRotationExtended"/>, and then lays a point of the object's own space on a place.</summary>
    public static void PreciseAlign(
        SceneObject obj,
        Vector3 alignWithVector,
        Vector3 alignWithNormal,
        Vector3 alignWithPosition,
        Vector3 triangleForward,
        Vector3 triangleNormal,
        Vector3 trianglePosition)
    {
        LookRotationExtended(obj, alignWithVector, alignWithNormal, triangleForward, triangleNormal);
        obj.Node.Position += alignWithPosition - obj.Node.ToWorldPoint(trianglePosition);
    }

    public static void VectorsToTransform(SceneObject obj, Vector3 positionVector, Vector3 directionVector, Vector3 normalVector) =>
        (obj.Node.Position, obj.Node.Rotation) = (positionVector, Rotation.Look(directionVector, normalVector));

    /// <summary>Where a child stands now that its parent has moved from the start pose to another one.</summary>
    public static void TransformWithParent(
        out Quaternion childRotation,
        out Vector3 childPosition,
        Quaternion parentRotation,
        Vector3 parentPosition,
        Quaternion startParentRotation,
        Vector3 startParentPosition,
        Quaternion startChildRotation,
        Vector3 startChildPosition)
    {
        var turn = parentRotation * Quaternion.Inverse(startParentRotation);
        childRotation = turn * startChildRotation;
        childPosition = parentPosition + Vector3.Transform(startChildPosition - startParentPosition, turn);
    }

    /// <summary>Degrees about each axis per unit of time, by the shorter way.</summary>
    public static Vector3 RotDiffToSpeedVec(Quaternion rotation, float deltaTime)
    {
        var angles = rotation.ToEuler();
        return new Vector3(Shorter(angles.X), Shorter(angles.Y), Shorter(angles.Z)) / deltaTime;

        static float Shorter(float angle) => angle > 180 ? angle - 360 : angle;
    }
}
