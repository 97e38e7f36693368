using System.Numerics;

namespace Desktop.Map;

/// <summary>The eye on the map, in the game's space: x east, y up, z north.</summary>
/// <param name="Eye">Where it is.</param>
/// <param name="Target">A point in the middle of the picture.</param>
/// <param name="FieldOfView">From the lower to the upper edge of the picture, in degrees.</param>
/// <param name="Near">Nothing closer is drawn.</param>
/// <param name="Far">Nothing further away is drawn.</param>
public readonly record struct MapCamera(Vector3 Eye, Vector3 Target, float FieldOfView, float Near = 1, float Far = 2500);
