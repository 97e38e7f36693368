using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Microsoft.Build.Framework;
using Microsoft.Build.Utilities;

/// <summary>
/// Writes one file with all that the licences of a program's parts want to be passed on with it. For each package these are its own files about that, and
/// what Packages/NAME.txt says where it is silent. Most packages only name their licence; its text stands in Licences.
/// </summary>
public sealed class WriteNotices : Task
{
    private const string Line = "\n\n____________________\n\n";

    private static readonly Regex IsNotice = new("licen[cs]e|notice|copying", RegexOptions.IgnoreCase);

    /// <summary>What is published. A file from a package says which one.</summary>
    [Required]
    public ITaskItem[] Files { get; set; }

    /// <summary>Where all packages lie.</summary>
    [Required]
    public string PackageRoot { get; set; }

    /// <summary>Notices of parts that come from no package.</summary>
    [Required]
    public ITaskItem[] Others { get; set; }

    /// <summary>The folder of this class.</summary>
    [Required]
    public string Folder { get; set; }

    [Required]
    public string Output { get; set; }

    public override bool Execute()
    {
        var packages = Files.Select(x => Path.Combine(x.GetMetadata("NuGetPackageId"), x.GetMetadata("NuGetPackageVersion")).ToLowerInvariant())
            .Where(x => x.Length > 0).Distinct().OrderBy(x => x, StringComparer.Ordinal);
        var notices = packages.SelectMany(x => NoticesOf(Path.Combine(PackageRoot, x)))
            .Concat(Others.Select(x => File.ReadAllText(x.ItemSpec)))
            .Concat(Directory.GetFiles(Path.Combine(Folder, "Licences")).OrderBy(x => x, StringComparer.Ordinal).Select(File.ReadAllText));

        // Packages of one maker often bring the same text.
        File.WriteAllText(Output, string.Join(Line, notices.Select(x => x.Replace("\r", "").Trim()).Distinct()) + "\n");
        return !Log.HasLoggedErrors;
    }

    private IEnumerable<string> NoticesOf(string package)
    {
        var facts = XDocument.Load(Directory.GetFiles(package, "*.nuspec").Single()).Descendants().ToLookup(x => x.Name.LocalName, x => x.Value);
        string Fact(string name) => facts[name].FirstOrDefault() ?? "";
        string name = Fact("id"), licence = Fact("license");
        string text = Path.Combine(Folder, "Licences", licence + ".txt"), own = Path.Combine(package, licence), more = Path.Combine(Folder, "Packages", name + ".txt");
        if (!File.Exists(text) && !File.Exists(own) && !File.Exists(more))
            Log.LogError($"{name} may only be published with its licence, '{licence}': write it into {text} when others have the same one, else into {more}");

        return new[] { $"{name} {Fact("version")}\nby {Fact("authors")}\n{Fact("copyright")}\nLicence: {licence}" }
            .Concat(Directory.GetFiles(package).Where(x => IsNotice.IsMatch(Path.GetFileName(x))).Append(own).Append(more)
                .Where(File.Exists).Select(File.ReadAllText));
    }
}
