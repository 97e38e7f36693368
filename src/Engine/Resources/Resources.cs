using System.Diagnostics.CodeAnalysis;
using LibCore.Running;

namespace SceneEngine;

/// <summary>
/// Everything the game loads by name. A name has "/" between folders and no ending: <c>Load&lt;Texture&gt;("Effects/Spark")</c>. Names are
/// looked up in a catalogue made at the start and never become paths. The same name and class always give the same object.
/// </summary>
public sealed class Resources
{
    private readonly Dictionary<string, Dictionary<string, string>> files = new(StringComparer.Ordinal);
    private readonly Dictionary<(string Name, Type Type), object?> loaded = [];
    private readonly Dictionary<string, SortedSet<string>> byLastPart = new(StringComparer.Ordinal);
    private readonly string? folder;

    /// <summary>What could not be read once. A disk that was busy may have been the reason, so it has a second try.</summary>
    private readonly HashSet<(string Name, Type Type)> failed = [];

    /// <summary>The resources that are being read, each for the one before it, and which ones were made with a resource.</summary>
    private readonly Stack<string> beingRead = [];
    private readonly Dictionary<string, HashSet<string>> madeWith = new(StringComparer.Ordinal);

    /// <summary>The catalogue of a folder; without one, only what <see cref="Add"/> brings.</summary>
    public Resources(string? folder = null)
    {
        this.folder = folder;
        if (folder == null)
            return;
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            NoteFile(file);
    }

    /// <summary>Where the files lie.</summary>
    public string Folder => folder ?? throw new InvalidOperationException("These resources have no folder");

    /// <summary>All names in a folder and below it.</summary>
    public IEnumerable<string> NamesIn(string folder) =>
        files.Keys.Concat(loaded.Keys.Select(x => x.Name)).Distinct().Where(x => x.StartsWith(folder + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    /// <summary>The names of all files that can be read as this class.</summary>
    public IEnumerable<string> NamesOf<T>()
        where T : class => files.Keys.Where(x => TryFindFile(x, typeof(T), out _, out _)).Order(StringComparer.Ordinal);

    /// <summary>The names whose last part is the given one: templates are elements of other templates by it.</summary>
    public IEnumerable<string> NamesEndingWith(string lastPart) => byLastPart.GetValueOrDefault(lastPart) ?? [];

    /// <summary>Puts something made by the game under a name, before anything of that name is loaded or instead of it.</summary>
    public void Add<T>(string name, T resource)
        where T : class
    {
        loaded[(name, typeof(T))] = resource;
        NoteName(name);
    }

    public bool Has<T>(string name)
        where T : class => loaded.TryGetValue((name, typeof(T)), out object? known) ? known != null : TryFindFile(name, typeof(T), out _, out _);

    /// <summary>
    /// The resource, or null with one line in the log when there is none or it cannot be read. A component class gives that component of
    /// the template's topmost object.
    /// </summary>
    public T? Load<T>(string name)
        where T : class => (T?)Load(name, typeof(T));

    public object? Load(string name, Type type)
    {
        if (type.IsAssignableTo(typeof(Component)))
            return Load<SceneObject>(name)?.Components.FirstOrDefault(type.IsInstanceOfType);
        if (beingRead.TryPeek(out string? user))
            NoteUse(name, user);
        if (loaded.TryGetValue((name, type), out object? known))
            return known;
        beingRead.Push(name);
        try
        {
            return Keep((name, type), Read(name, type));
        }
        finally
        {
            beingRead.Pop();
        }
    }

    /// <summary>
    /// As <see cref="Load"/>, with reading and decoding off the main thread: for pictures, models, texts and bytes, which need nothing else.
    /// </summary>
    public async Task<T?> LoadAsync<T>(string name)
        where T : class
    {
        var key = (name, typeof(T));
        if (loaded.TryGetValue(key, out object? known))
            return (T?)known;
        var read = await MainThread.Current.RunAside(() => Read(name, typeof(T)));
        // Whoever was quicker meanwhile has handed his out already.
        if (loaded.TryGetValue(key, out known))
            return (T?)known;
        return (T?)Keep(key, read);
    }

    /// <summary>Forgets a loaded resource; the next call loads it anew.</summary>
    public void Unload<T>(string name)
        where T : class => loaded.Remove((name, typeof(T)));

    /// <summary>
    /// Files of the folder are new or have changed: whatever was made with them is forgotten, and so is what could not be read. The next call
    /// loads it anew.
    /// </summary>
    public void Renew(IEnumerable<string> changedFiles)
    {
        var renewed = new HashSet<string>(StringComparer.Ordinal);
        var open = new Stack<string>(changedFiles.Select(NoteFile).Concat(loaded.Where(x => x.Value == null).Select(x => x.Key.Name)));
        while (open.TryPop(out string? name))
        {
            if (renewed.Add(name))
                madeWith.GetValueOrDefault(name)?.ForEach(open.Push);
        }

        foreach (var key in loaded.Keys.Where(x => renewed.Contains(x.Name)).ToArray())
            loaded.Remove(key);
    }

    /// <returns>The resource's name.</returns>
    private string NoteFile(string file)
    {
        string name = Path.GetRelativePath(Folder, file).Replace('\\', '/');
        string ending = Path.GetExtension(name);
        name = name[..^ending.Length];
        if (!files.TryGetValue(name, out var endings))
            files[name] = endings = new(StringComparer.OrdinalIgnoreCase);
        endings[ending] = file;
        NoteName(name);
        return name;
    }

    private void NoteUse(string name, string user)
    {
        if (!madeWith.TryGetValue(name, out var users))
            madeWith[name] = users = new(StringComparer.Ordinal);
        users.Add(user);
    }

    private void NoteName(string name)
    {
        string last = name[(name.LastIndexOf('/') + 1)..];
        if (!byLastPart.TryGetValue(last, out var names))
            byLastPart[last] = names = new(StringComparer.Ordinal);
        names.Add(name);
    }

    private object? Keep((string Name, Type Type) key, object? read)
    {
        if (read != null || !files.ContainsKey(key.Name) || !failed.Add(key))
            loaded[key] = read;
        return read;
    }

    private object? Read(string name, Type type)
    {
        if (!TryFindFile(name, type, out string? file, out var reader))
        {
            Engine.Log.Log($"there is no {type.Name} '{name}'");
            return null;
        }

        try
        {
            return reader.Read(new ResourceFile(name, file, this), type);
        }
        catch (Exception ex) when (ex is not OutOfMemoryException)
        {
            Engine.Log.LogError($"{type.Name} '{name}' cannot be read: {ex.GetBaseException().Message}");
            return null;
        }
    }

    private bool TryFindFile(string name, Type type, [NotNullWhen(true)] out string? file, [NotNullWhen(true)] out ResourceReader? reader)
    {
        file = null;
        reader = null;
        if (!files.TryGetValue(name, out var endings))
            return false;
        foreach (var candidate in ResourceReader.For(type))
        {
            file = candidate.Ending == ResourceReader.AnyEnding ? endings.Values.First() : endings.GetValueOrDefault(candidate.Ending);
            reader = candidate;
            if (file != null)
                return true;
        }

        return false;
    }
}
