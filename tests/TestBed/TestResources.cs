namespace TestBed;

/// <summary>The game's built resources, beside the test program.</summary>
public static class TestResources
{
    public static byte[] Load(string name) =>
        File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "resources", name + ".bytes"));
}
