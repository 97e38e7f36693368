using OrvikClient.Helpers;
using OrvikClient.Map;

namespace OrvikClient.Data;

/// <content>Brings what the data describes into a scene, from its template. What has no template gives none.</content>
public sealed partial class GlobalSettings
{
    public static CreatureView? SpawnCreature(CreatureParams p, Node? parent, float scale)
    {
        var creature = Spawn<CreatureView>(p.View.creaturePrefabPath, parent, scale);
        creature?.Parameters = p;
        return creature;
    }

    private static T? Spawn<T>(string? template, Node? parent, float scale = 1)
        where T : Component
    {
        if (template == null || Resources.Load<T>(template) is not { } found)
            return null;
        var made = found.Instantiate(parent);
        made.ResetPRS();
        made.Node.SetLocalScale(scale);
        made.Owner.SetActive(true);
        return made;
    }
}
