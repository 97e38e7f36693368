using System.Numerics;

namespace ContentTool.Arenas;

/// <summary>Where one thing of an arena stands.</summary>
/// <param name="Seed">Makes it unlike its neighbours.</param>
internal readonly record struct Spot(Vector3 Place, float Size, float Yaw, int Seed)
{
    public Matrix4x4 ToWorld => Matrix4x4.CreateScale(Size) * Matrix4x4.CreateRotationY(Yaw) * Matrix4x4.CreateTranslation(Place);
}
