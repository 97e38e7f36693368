namespace Play;

/// <summary>Finds objects by name as a player finds them: on the screen.</summary>
public static class Sight
{
    /// <summary>What takes the clicks in the middle of the screen, for messages.</summary>
    public static string Foremost => Engine.Current.Interface.FindHit(Engine.Current.Screen.Size / 2)?.FullPath ?? "nothing";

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
        var place = shown.Node is RectNode rect && shown.GetCanvas() is { } canvas ? PlaceOf(rect, canvas) : PlaceInWorld(shown, engine);
        return place is { } point && new Rect(Vector2.Zero, engine.Screen.Size).Contains(point) ? point : null;
    }

    /// <summary>What lies over an object at a place where it is to be clicked; none when the click reaches it.</summary>
    public static SceneObject? CoverOf(SceneObject clicked, Vector2 place)
    {
        var hit = Engine.Current.Interface.FindHit(place);
        return hit == null || IsWithin(hit.Node, clicked.Node) || IsWithin(clicked.Node, hit.Node) ? null : hit;
    }

    /// <summary>Everything that a click reaches, with its place in pixels.</summary>
    public static IEnumerable<(SceneObject Object, Vector2 Place)> Pressable(Engine engine) =>
        from shown in engine.Scenes.FindAll<IPointerTarget>().Where(x => x.Wants(PointerEventKind.Click)).OfType<Component>().Select(x => x.Owner).Distinct()
        let place = PlaceOf(shown)
        where place != null && CoverOf(shown, place.Value) == null
        select (shown, place.Value);

    /// <summary>What is written on an object and below it.</summary>
    public static IEnumerable<string> TextsOf(SceneObject shown) => shown.GetComponentsInChildren<Node>().SelectMany(x => OwnTextsOf(x.Owner));

    public static IEnumerable<string> OwnTextsOf(SceneObject shown) =>
        shown.GetComponents<TextRenderer>().Select(x => x.Text).Concat(shown.GetComponents<Text>().Select(x => x.Shown));

    private static Vector2? PlaceOf(RectNode rect, Canvas canvas)
    {
        for (Node? node = rect; node != null; node = node.Parent)
        {
            if (node.Owner.GetComponent<Control>() is { Alpha: <= 0 })
                return null;
        }

        var middle = rect.ToWorldPoint(new Vector3(rect.LocalRect.Center, 0));
        return rect.Size.X > 0 && rect.Size.Y > 0 ? canvas.ToPixels(new Vector2(middle.X, middle.Y)) : null;
    }

    private static Vector2? PlaceInWorld(SceneObject shown, Engine engine)
    {
        if (engine.Stage.MainCamera is not { } camera)
            return null;
        var renderer = shown.GetComponentsInChildren<Renderer>().Find(x => (camera.Mask & Layers.Mask(x.Owner.Layer)) != 0);
        if (renderer == null)
            return null;
        var place = camera.WorldToScreen(renderer.Bounds.Center);
        return place.Z > 0 ? new Vector2(place.X, place.Y) : null;
    }

    private static bool IsWithin(Node? inner, Node outer)
    {
        while (inner != null && inner != outer)
            inner = inner.Parent;
        return inner != null;
    }
}
