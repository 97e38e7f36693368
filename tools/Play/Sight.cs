namespace Play;

/// <summary>Finds objects by name as a player finds them: on the screen.</summary>
public static class Sight
{
    /// <summary>Active objects with this name, or with the last parts of their path like this.</summary>
    public static IEnumerable<SceneObject> Find(Engine engine, string name) =>
        from node in engine.Scenes.FindAll<Node>()
        where node.Owner.Name == name || (name.Contains('/') && ("/" + node.Owner.FullPath).EndsWith("/" + name, StringComparison.Ordinal))
        select node.Owner;

    /// <summary>The first object of this name on the screen with its place in pixels.</summary>
    /// <exception cref="ScriptException">There is none; the message says what there is.</exception>
    public static (SceneObject Object, Vector2 Place) Get(Engine engine, string name)
    {
        foreach (var found in Find(engine, name))
        {
            if (PlaceOf(found) is { } place)
                return (found, place);
        }

        throw new ScriptException(Missing(engine, name));
    }

    /// <summary>Why an object is not seen.</summary>
    public static string Missing(Engine engine, string name)
    {
        if (Find(engine, name).FirstOrDefault() is { } hidden)
            return $"{hidden.FullPath} is not on the screen";
        var asleep = engine.Scenes.FindAll<Node>(includeInactive: true).Find(x => x.Owner.Name == name);
        return asleep != null
            ? $"{asleep.Owner.FullPath} is switched off"
            : $"there is no {name}{Suggestion.For(name, engine.Scenes.FindAll<Node>().Select(x => x.Owner.Name).Distinct())}";
    }

    /// <summary>The middle of what is seen of it, in pixels from the lower left corner; none when nothing is.</summary>
    public static Vector2? PlaceOf(SceneObject shown)
    {
        var engine = Engine.Current;
        foreach (var renderer in shown.GetComponentsInChildren<Renderer>())
        {
            if (engine.Stage.MainCamera is not { } camera || (camera.Mask & Layers.Mask(renderer.Owner.Layer)) == 0)
                continue;
            var place = camera.WorldToScreen(renderer.Bounds.Center);
            var point = new Vector2(place.X, place.Y);
            if (place.Z > 0 && new Rect(Vector2.Zero, engine.Screen.Size).Contains(point))
                return point;
        }

        return null;
    }

    /// <summary>What is written on an object and below it.</summary>
    public static IEnumerable<string> TextsOf(SceneObject shown) => shown.GetComponentsInChildren<Node>().SelectMany(x => OwnTextsOf(x.Owner));

    public static IEnumerable<string> OwnTextsOf(SceneObject shown) => shown.GetComponents<TextRenderer>().Select(x => x.Text);
}
