using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Platform;

namespace GameTests.Platform;

public class SmallHelpersTests
{
    [Fact]
    public void Small_helpers_do_what_their_names_say() => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("helpers-").FullName;
        using var stage = new TestStage(game, new Resources(Directory.CreateDirectory(Path.Combine(folder, "resources")).FullName));
        var atlas = new SpriteAtlas { spriteSheet = ["Icons/Store/CoinStack", "Icons/Store/Coin"] };
        int number = 1;
        string? text = null;

        (object? Expected, object? Actual)[] cases =
        [
            ("Icons/Store/Coin", atlas.Get("cOIN")),
            (null, atlas.Get("Stack")),
            (null, atlas.Get("")),
            ((1000, 500), Resize(2000, 1000)),
            ((500, 1000), Resize(1000, 2000)),
            ((30, 20), Resize(30, 20)),
            ((1000, 1), Resize(5000, 1)),
            ((true, 2), (SetPropertyUtility.SetStruct(ref number, 2), number)),
            (false, SetPropertyUtility.SetStruct(ref number, 2)),
            (false, SetPropertyUtility.SetClass(ref text, null)),
            ((true, "a"), (SetPropertyUtility.SetClass(ref text, "a"), text)),
            (false, SetPropertyUtility.SetClass(ref text, new string('a', 1))),
            (Path.GetDirectoryName(folder), Path.GetDirectoryName(Path.GetFullPath(FileUtilities.GetApplicationPath()))),
            (7, SaveAndLoad("Deep/Down/Data", 7)),
            (8, SaveAndLoad("Deep/Down/Data", 8)),
            ("Data.bytes", string.Join(' ', FileUtilities.GetFilesFromResources("Deep/Down").Select(x => x.Name))),
            (0, FileUtilities.GetFilesFromResources("Nowhere").Length),
            ((true, 0), Empty("Deep")),
            ((false, 0), Empty("Nowhere")),
        ];

        Directory.Delete(folder, recursive: true);
        Assert.All(cases, x => Assert.Equal(x.Expected, x.Actual));

        (int Width, int Height) Resize(int width, int height)
        {
            byte[] pixels = [.. Enumerable.Repeat(new byte[] { 200, 100, 50, 255 }, width * height).SelectMany(x => x)];
            var picture = new Texture("picture", width, height, pixels);
            new SceneObject("pictures").AddComponent<RTManager>().ResizeImage(picture, new Vector2(1000));
            Assert.Equal(pixels[..4], picture.Pixels[^4..]);
            return (picture.Width, picture.Height);
        }

        int SaveAndLoad(string name, int value)
        {
            int loaded = 0;
            FileUtilities.SaveBinariesToResources(name, x => x.Write(value));
            FileUtilities.LoadBinariesFromResources(name, x => loaded = x.ReadInt32());
            return loaded;
        }

        (bool IsThere, int Count) Empty(string name)
        {
            FileUtilities.DeleteFolderFromResources(name);
            var emptied = new DirectoryInfo(Path.Combine(stage.Engine.Resources.Folder, name));
            return (emptied.Exists, emptied.Exists ? emptied.GetFileSystemInfos().Length : 0);
        }
    });
}
