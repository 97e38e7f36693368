using LibCore.Running;
using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <content>For developers: a frame round each square of the rules' map in which things are shown.</content>
public sealed partial class MapPlaceManager
{
    private static readonly PerGame<bool> AreQuadsShown = new(() => false);

    /// <summary>Ten units wide.</summary>
    private readonly SceneObject? quadDebugPrefab;

    [NotCopied]
    private readonly List<SceneObject> quadMarkers = [];

    public static bool DebugVisualizeQuads
    {
        get => AreQuadsShown.Value;
        set => AreQuadsShown.Value = value;
    }

    private void UpdateQuadMarkers()
    {
        if (!DebugVisualizeQuads && quadMarkers.Count == 0)
            return;
        int count = 0;
        foreach (var quad in DebugVisualizeQuads ? Map.AllQuads.Where(IsVisibleQuad) : [])
        {
            if (count == quadMarkers.Count)
                quadMarkers.Add(quadDebugPrefab!.Instantiate(Node));
            var marker = quadMarkers[count++];
            marker.SetActive(true);
            marker.Node.Position = ScenePos(quad.Position);
            marker.Node.SetLocalScale(quad.HalfSize / 5);
        }

        foreach (var marker in quadMarkers.Skip(count))
            marker.SetActive(false);
    }
}
