using OrvikClient.Figures;
using OrvikClient.Fx;

namespace OrvikClient.Gallery;

/// <summary>Dissolves all creatures of a scene, to see how an effect looks on each of them.</summary>
public sealed class FxTest : Component
{
    private readonly DissolveMeshFx fx;

    public void Spawn()
    {
        foreach (var creature in Engine.Scenes.FindAll<CreatureView>())
        {
            creature.SetDetailView();
            creature.PlayFxOnMesh(fx);
        }
    }
}
