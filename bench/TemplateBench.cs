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

    [GlobalSetup]
    public void Read()
    {
        MainThread.Install(TimeProvider.System, seed: 1);
        engine = new Engine(new Resources(), new Preferences());
        string controls = string.Concat(Enumerable.Range(0, 24).Select(i =>
            $"<Object name='p{i}' pos='{i} 0 0'><Object name='icon{i}'><MeshRenderer/></Object><Object name='text{i}'><TextRenderer text='{i}'/></Object></Object>"));
        window = new TemplateReader(engine.Resources).Read($"<Object>{controls}</Object>", "Window");
    }

    /// <summary>64 windows of 73 objects.</summary>
    [Benchmark]
    public int Windows()
    {
        for (int i = 0; i < 64; i++)
            window.Instantiate().Destroy();
        engine.Step(0);
        return engine.Frame.Count;
    }
}
