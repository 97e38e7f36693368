/*
 * Supplies the model tests with one small dog, either as a finished model or as a definition with
 * an extra line.
 */
using ContentTool.Models;
using ContentTool.Models.Definitions;
using SceneEngine.Models;

namespace ContentToolTests.Models;

/// <summary>A dog of few shapes.</summary>
internal static class TestModels
{
    private const string Dog = """
        fourlegs Monsters/Dog sky #dcecff #a9bff2 shadow .3 .4
        bone root at 0 .5 0
        bone root.hips at 0 .5 -.2
        bone root.chest at 0 .5 .2
        bone chest.head at 0 .7 .3
        bone chest.legFL at .15 .4 .2
        bone legFL.shinFL at .15 .22 .2
        bone shinFL.footFL at .15 .05 .2
        bone hips.legBL at .15 .4 -.2
        bone legBL.shinBL at .15 .22 -.2
        bone shinBL.footBL at .15 .05 -.2
        part fur #8a74d6 #d6c6fb #4f3c96 #b49df0 blend .06 cell .04
          ball root at 0 .5 0 size .2 .17 .3
          ball head at 0 .85 .35 size .2
          limb legFL from .15 .4 .2 to .15 .1 .2 radius .08
          ball footFL at .15 .05 .22 size .09 .05 .1
          limb legBL from .15 .4 -.2 to .15 .1 -.2 radius .08
          ball footBL at .15 .05 -.18 size .09 .05 .1
          light ball at 0 .4 0 size .1
        part collar #ff0000 cell .03
          disc chest at 0 .66 .3 size .14 thick .03
        eye head at .08 .9 .55 size .05 .06 both color #3f9fd0 forward .8
        mouth head at 0 .78 .55 size .05 smile .6
        """;

    /// <summary>
    /// The model is built at the first use and then shared. Lazy lets one thread build while others
    /// wait, which matters because test classes can run in parallel.
    /// </summary>
    private static readonly Lazy<ModelData> BuiltDog = new(() => ModelBuilder.Build(Read(Dog)));

    public static ModelData Built => BuiltDog.Value;

    public static ModelDefinition Read(string text) => DefinitionReader.Read("dog.txt", text);

    public static ModelDefinition ReadDogWith(string line) => Read($"{Dog}\n{line}");
}
