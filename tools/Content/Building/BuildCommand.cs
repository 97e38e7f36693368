using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;

namespace ContentTool.Building;

/// <summary>
/// <c>build CONTENT OUTPUT KEEP</c>: runs every step whose sources changed. A stamp beside the resources lists what a step
/// read and wrote, so that resources nobody makes any more disappear.
/// </summary>
public sealed class BuildCommand : IContentCommand
{
    public string Name => "build";

    public string Help => "CONTENT OUTPUT KEEP: makes the game's resources from the authored files";

    public int Run(IReadOnlyList<string> arguments)
    {
        if (arguments.Count != 3)
        {
            Console.Error.WriteLine("usage: build CONTENT OUTPUT KEEP");
            return 2;
        }

        string content = Path.GetFullPath(arguments[0]), output = Path.GetFullPath(arguments[1]), keep = Path.GetFullPath(arguments[2]);
        Directory.CreateDirectory(output);
        var resources = new HashSet<string>(StringComparer.Ordinal);
        bool failed = false;
        foreach (var step in Commands.FindAll<IContentStep>())
        {
            try
            {
                resources.UnionWith(RunStep(step, content, output, Path.Combine(keep, step.Name)));
            }
            catch (Exception ex) when (ex is not OutOfMemoryException)
            {
                Console.Error.WriteLine($"content error: {step.Name}: {AuthoredFile.Tell(ex)}");
                failed = true;
            }
        }

        // On many computers these would be one file.
        foreach (var alike in resources.GroupBy(x => x, StringComparer.OrdinalIgnoreCase).Where(x => x.Count() > 1))
        {
            Console.Error.WriteLine($"content error: names differ in nothing but capitals: {string.Join(", ", alike)}");
            failed = true;
        }

        if (failed)
            return 1;
        foreach (string file in Directory.EnumerateFiles(output, "*", SearchOption.AllDirectories))
        {
            if (!resources.Contains(Path.GetRelativePath(output, file).Replace('\\', '/')))
                File.Delete(file);
        }

        return 0;
    }

    private static IReadOnlyCollection<string> RunStep(IContentStep step, string content, string output, string keep)
    {
        string stamp = $"{output}.{step.Name}.stamp";
        string sources = HashSources(step, content);
        if (File.Exists(stamp))
        {
            string[] lines = File.ReadAllLines(stamp);
            if (lines[0] == sources && lines.Skip(1).All(x => File.Exists(Path.Combine(output, x))))
                return lines[1..];
        }

        var watch = Stopwatch.StartNew();
        var context = new BuildContext(content, output, keep);
        step.Build(context);
        LibCore.Files.SafeFile.Write(stamp, Encoding.UTF8.GetBytes(string.Join('\n', [sources, .. context.Written.Order(StringComparer.Ordinal)])));
        Console.WriteLine($"content: {step.Name}, {context.Written.Count} resources in {watch.Elapsed.TotalSeconds:0.0} s");
        return context.Written;
    }

    private static string HashSources(IContentStep step, string content)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(BuildCommand).Assembly.ManifestModule.ModuleVersionId.ToByteArray());
        foreach (string source in step.Sources)
        {
            string path = Path.Combine(content, source);
            string[] files = File.Exists(path) ? [path]
                : Directory.Exists(path) ? [.. Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)]
                : [];
            foreach (string file in files)
            {
                hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(content, file) + "\0"));
                hash.AppendData(SHA256.HashData(File.ReadAllBytes(file)));
            }
        }

        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
