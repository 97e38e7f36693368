/*
 * Compares two ways to get 64 windows: Texts reads each from its text, Windows copies one that was
 * read beforehand. Read prepares the text and the template for both, and the engine whose
 * resources they use.
 */
using BenchmarkDotNet.Attributes;
using LibCore.Running;
using SceneEngine;

namespace Bench;

/// <summary>Opening the game makes all windows at once.</summary>
[MemoryDiagnoser]
public class TemplateBench
{
    private SceneObject window = null!;
    private Engine engine = null!;
    private string text = "";

    [GlobalSetup]
    public void Read()
    {
        MainThread.Install(TimeProvider.System, seed: 1);
        engine = new Engine(new Resources(), new Preferences());
        // Each of the 24 controls is an object with two children, so with the root there are 24 *
        // 3 + 1 = 73 objects.
        string controls = string.Concat(Enumerable.Range(0, 24).Select(i =>
            $"<Object name='p{i}' pos='{i} 0 0'><Object name='icon{i}'><MeshRenderer/></Object><Object name='text{i}'><TextRenderer text='{i}'/></Object></Object>"));
        text = $"<Object>{controls}</Object>";
        window = new TemplateReader(engine.Resources).Read(text, "Window");
    }

    /// <summary>The same 64 windows, from their text.</summary>
    [Benchmark]
    public int Texts()
    {
        int parts = 0;
        for (int i = 0; i < 64; i++)
            parts += new TemplateReader(engine.Resources).Read(text, "Window").Components.Count;
        return parts;
    }

    /// <summary>64 windows of 73 objects.</summary>
    [Benchmark]
    public int Windows()
    {
        // Each copy is destroyed at once, so windows do not add up from call to call; the engine's
        // step after the loop is measured too.
        for (int i = 0; i < 64; i++)
            window.Instantiate().Destroy();
        engine.Step(0);
        return engine.Frame.Count;
    }
}
