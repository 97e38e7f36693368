using SceneEngine;

namespace EngineTests.Drawing;

public class MaterialTests
{
    [Fact]
    public void A_shared_material_changes_everywhere_and_an_own_one_only_here() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var first = new SceneObject("first").AddComponent<ModelRenderer>();
        var second = first.Owner.Instantiate().GetComponent<ModelRenderer>()!;
        first.SharedMaterial!.Color = Color.Black;
        Assert.Equal(Color.Black, second.SharedMaterial!.Color);

        first.Material!.Set("_Burn", 0.5f);
        first.SharedMaterial.Color = Color.White;
        Assert.Equal((0.5f, 0f), (first.Material.GetFloat("_Burn"), second.Material!.GetFloat("_Burn")));
        Assert.Equal(Color.Black, second.Material.Color);
        Assert.Equal(1, second.Material.GetFloat("_ColorScale"));

        second.Material.Shader = Shaders.Find("ClearFake");
        Assert.Equal((false, Color.Black), (second.Material.Has("_Burn"), second.Material.Color));
    });
}
