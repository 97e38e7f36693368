using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace SceneEngine;

/// <summary>
/// Makes a template, a sleeping object, from XML.
/// <list type="bullet">
/// <item><c>&lt;Object name="lamp" pos="0 3 0" rot="90 0 0"&gt;</c> is an object; elements inside it are its children and components.</item>
/// <item>A component class, <c>&lt;Light color="#ffeecc"/&gt;</c>, is a part of the object around it, or an object of its own when the class
/// is marked with <see cref="ElementAttribute"/>. Attributes set its members, also private ones.</item>
/// <item>Any other template's name is a copy of that template. An attribute with the name of an object inside sets that one's
/// <see cref="ElementAttribute.Value"/>, <c>name.member</c> any other member of it; the rest sets the outermost object and its components.</item>
/// <item><c>class="ShopWindow"</c> adds that component and binds its empty fields to the objects of the same name. A field that may be null
/// may also find nothing.</item>
/// <item>An event or callback is given the name of a method of the class around it: <c>click="OnBuyClick"</c>.</item>
/// <item>What stands in <c>&lt;sample&gt;</c> is for previews.</item>
/// </list>
/// All faults of a file are reported together, see <see cref="TemplateException"/>.
/// </summary>
public sealed class TemplateReader(Resources resources)
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    [ThreadStatic] private static Stack<string>? beingRead;

    private readonly List<string> faults = [];
    /// <summary>References that attributes name, and then the fields they left empty: both need all objects.</summary>
    private readonly List<Action> references = [];
    private readonly List<Action> bindings = [];
    private string file = "";

    public SceneObject Read(string xml, string name) => Read(Parse(xml, name), name);

    /// <param name="name">The resource's name; a template that only points into a file of many is read from there.</param>
    public SceneObject Read(XDocument document, string name)
    {
        var root = document.Root!;
        file = name;
        if (root.Name == "Template")
        {
            file = root.Attribute("in")!.Value;
            string wanted = root.Attribute("name")!.Value;
            root = resources.Load<XDocument>(file)!.Root!.Elements().First(x => x.Attribute("template")?.Value == wanted);
        }

        beingRead ??= new Stack<string>();
        if (beingRead.Contains(name))
            throw new TemplateException([$"{name}: the template contains itself: {string.Join(" in ", beingRead)}"]);
        beingRead.Push(name);
        try
        {
            var template = ReadObject(root, null) ?? SceneObject.Asleep(name, new Node());
            template.Name = root.Attribute("name")?.Value ?? name[(name.LastIndexOf('/') + 1)..];
            foreach (var action in references.Concat(bindings))
                action();
            return faults.Count == 0 ? template : throw new TemplateException(faults);
        }
        finally
        {
            beingRead.Pop();
        }
    }

    /// <summary>The document with the places of everything in it.</summary>
    public static XDocument Parse(string xml, string name)
    {
        try
        {
            return XDocument.Parse(xml, LoadOptions.SetLineInfo);
        }
        catch (XmlException ex)
        {
            throw new TemplateException([$"{name}({ex.LineNumber},{ex.LinePosition}): {ex.Message}"]);
        }
    }

    private SceneObject? ReadObject(XElement element, Component? handlers)
    {
        var made = Make(element, out var main);
        if (made == null)
            return null;
        if (element.Attribute("class") is { } className)
        {
            if (FindClass(className.Value) is { } type)
                handlers = Bind(made, type, element);
            else
                Fault(className, $"there is no component class '{className.Value}'{Suggestion.For(className.Value, ComponentClasses.Names)}");
        }

        // Places and sizes are measured from the anchors.
        foreach (var attribute in element.Attributes().OrderBy(x => x.Name != "at"))
            ReadAttribute(made, main, attribute, handlers);
        foreach (var child in element.Elements())
            ReadChild(made, child, handlers);
        return made;
    }

    private void ReadChild(SceneObject parent, XElement element, Component? handlers)
    {
        string tag = element.Name.LocalName;
        if (tag == "sample")
            return;
        if (FindClass(tag) is { } type && AuthoredMembers.Of(type).Element == null && FindTemplate(tag, type) == null)
        {
            var part = Add(parent, type);
            foreach (var attribute in element.Attributes())
                SetMember(parent, part, attribute.Name.LocalName, attribute, handlers);
            foreach (var wrong in element.Elements())
                Fault(wrong, $"<{tag}> is a component and has no elements of its own");
            return;
        }

        if (ReadObject(element, handlers) is not { } child)
            return;
        child.Node.SetParent(parent.Node, keepWorld: false);

        // What says nothing else lies on the same layer as what it belongs to.
        foreach (var below in All(child))
            below.Layer = below.Layer == Layers.Default ? parent.Layer : below.Layer;
    }

    /// <summary>The object an element stands for, and the component that its attributes speak of.</summary>
    private SceneObject? Make(XElement element, out Component? main)
    {
        string tag = element.Name.LocalName;
        main = null;
        if (tag is "Object" or "Scene")
            return SceneObject.Asleep(tag, new Node());
        if (FindClass(tag) is { } type && AuthoredMembers.Of(type).Element != null)
        {
            var control = SceneObject.Asleep(tag, new RectNode());
            control.Layer = Layers.UI;
            main = Add(control, type);
            return control;
        }

        string? found = FindTemplate(tag, null);
        if (found == null || resources.Load<SceneObject>(found) is not { } template)
        {
            Fault(element, found != null
                ? $"template '{found}' has faults of its own"
                : $"<{tag}> is no element, no component and no template{Suggestion.For(tag, ComponentClasses.Names)}");
            return null;
        }

        var copy = ObjectCopier.Copy(template);
        copy.MarkNested();
        main = copy.Components.FirstOrDefault(x => AuthoredMembers.Of(x.GetType()).Element != null);
        return copy;
    }

    /// <summary>
    /// The template that an element names. One of the game's classes and its template share a name: then the template is meant, but for
    /// the engine's own parts, and in the template itself.
    /// </summary>
    private string? FindTemplate(string tag, Type? type) => type?.Assembly == typeof(Component).Assembly
        ? null
        : resources.NamesEndingWith(tag).FirstOrDefault(x => resources.Has<SceneObject>(x) && (type == null || !beingRead!.Contains(x)));

    private void ReadAttribute(SceneObject target, Component? main, XAttribute attribute, Component? handlers)
    {
        string name = attribute.Name.LocalName, value = attribute.Value;
        try
        {
            switch (name)
            {
                case "name":
                    target.Name = value;
                    return;
                case "active":
                    target.SetActive((bool)AuthoredText.Parse(value, typeof(bool), resources));
                    return;
                case "layer":
                    SetLayer(target, Layers.Named(value));
                    return;
                case "survives":
                    target.SurvivesSceneLoad = (bool)AuthoredText.Parse(value, typeof(bool), resources);
                    return;
                case "class" or "template":
                    return;
            }

            foreach (var component in target.Components)
            {
                if (component is IReadsAttributes reader && reader.ReadAttribute(name, value))
                    return;
            }

            if (target.Node.ReadAttribute(name, value))
                return;
        }
        catch (Exception ex) when (ex is FormatException or ArgumentException)
        {
            Fault(attribute, $"{name}: {ex.Message}");
            return;
        }

        int dot = name.IndexOf('.');
        string first = dot < 0 ? name : name[..dot];
        if (main != null && dot < 0 && AuthoredMembers.Of(main.GetType()).Find(name) != null)
            SetMember(target, main, name, attribute, handlers);
        else if (FindNamed(target, first) is { } inner && inner != target)
            SetInner(inner, dot < 0 ? null : name[(dot + 1)..], attribute, handlers);
        else if (target.Components.FirstOrDefault(x => x is not Node && AuthoredMembers.Of(x.GetType()).Find(name) != null) is { } part)
            SetMember(target, part, name, attribute, handlers);
        else
            Fault(attribute, $"{target.Name} has no attribute '{name}' and nothing of that name inside{Suggestion.For(first, NamesFor(target, main))}");
    }

    /// <summary>Sets something of an object inside a nested template.</summary>
    private void SetInner(SceneObject target, string? member, XAttribute attribute, Component? handlers)
    {
        var main = target.Components.FirstOrDefault(x => AuthoredMembers.Of(x.GetType()).Element != null);
        member ??= (main == null ? null : AuthoredMembers.Of(main.GetType()).Element?.Value) ?? "active";
        ReadAttribute(target, main, new XAttribute(member, attribute.Value).At(attribute), handlers);
    }

    private void SetMember(SceneObject owner, Component component, string name, XAttribute attribute, Component? handlers)
    {
        if (AuthoredMembers.Of(component.GetType()).Find(name) is not { } member)
        {
            Fault(attribute, $"{component.GetType().Name} has no '{name}'{Suggestion.For(name, AuthoredMembers.Of(component.GetType()).Names)}");
            return;
        }

        var type = member switch
        {
            PropertyInfo property => property.PropertyType,
            FieldInfo field => field.FieldType,
            EventInfo change => change.EventHandlerType!,
            _ => throw new InvalidOperationException(),
        };
        if (type.IsSubclassOf(typeof(Delegate)))
        {
            AddHandler(component, member, type, attribute, handlers);
            return;
        }

        // Names of other objects are known when everything has been read.
        if (type.IsAssignableTo(typeof(SceneEntity)))
            references.Add(() => Set(FindReference(owner, attribute.Value, type) ?? Parse(attribute, type)));
        else
            Set(Parse(attribute, type));

        void Set(object? value)
        {
            if (value == null)
                return;
            if (member is PropertyInfo property)
                property.SetValue(component, value);
            else
                ((FieldInfo)member).SetValue(component, value);
        }
    }

    private void AddHandler(Component component, MemberInfo member, Type type, XAttribute attribute, Component? handlers)
    {
        var wanted = type.GetMethod("Invoke")!.GetParameters().Select(x => x.ParameterType).ToArray();
        var method = handlers?.GetType().GetMethod(attribute.Value, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, wanted);
        if (method != null)
            component.AddHandler(new AuthoredHandler(member, handlers!, method));
        else if (handlers == null)
            Fault(attribute, $"'{attribute.Value}' needs a class around it whose method it is");
        else
            Fault(attribute, $"{handlers.GetType().Name} has no method '{attribute.Value}({string.Join(", ", wanted.Select(x => x.Name))})'{Suggestion.For(attribute.Value, handlers.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).Select(x => x.Name))}");
    }

    private object? Parse(XAttribute attribute, Type type)
    {
        try
        {
            return AuthoredText.Parse(attribute.Value, type, resources);
        }
        catch (FormatException ex)
        {
            Fault(attribute, $"{attribute.Name}: {ex.Message}");
            return null;
        }
    }

    /// <summary>Adds the class of a template and fills its empty fields when all objects are there.</summary>
    private Component Bind(SceneObject target, Type type, XElement element)
    {
        var component = Add(target, type);
        bindings.Add(() =>
        {
            var nullability = new NullabilityInfoContext();
            for (var level = type; level != null && level != typeof(Component); level = level.BaseType)
            {
                foreach (var field in level.GetFields(Members))
                {
                    if (!field.FieldType.IsAssignableTo(typeof(SceneEntity)) || field.Name.StartsWith('<')
                        || field.IsDefined(typeof(NotCopiedAttribute)) || field.GetValue(component) != null)
                        continue;
                    if (FindReference(target, field.Name, field.FieldType) is { } found)
                        field.SetValue(component, found);
                    else if (nullability.Create(field).WriteState != NullabilityState.Nullable)
                        Fault(element, FindNamed(target, field.Name) == null
                            ? $"{type.Name} wants a {field.FieldType.Name} named '{field.Name}'{Suggestion.For(field.Name, AllNames(target))}"
                            : $"'{field.Name}' is no {field.FieldType.Name}, as {type.Name} wants");
                }
            }
        });
        return component;
    }

    private static Component Add(SceneObject target, Type type)
    {
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        target.Attach(component);
        return component;
    }

    /// <summary>The nearest object of a name, inside or else anywhere in the template, or its component of a class.</summary>
    private static object? FindReference(SceneObject from, string name, Type type)
    {
        var found = FindNamed(from, name) ?? FindNamed(from.Node.Root.Owner, name);
        return type == typeof(SceneObject) ? found : found?.Components.FirstOrDefault(type.IsInstanceOfType);
    }

    /// <summary>
    /// What the template itself declares comes first, then what nested templates brought along; otherwise a bar's caption would be
    /// found before the window's own.
    /// </summary>
    private static SceneObject? FindNamed(SceneObject root, string name) =>
        All(root).Where(x => x.Name == name).MinBy(x => x.Nesting);

    private static IEnumerable<SceneObject> All(SceneObject root) =>
        root.Node.Children.SelectMany(x => All(x.Owner)).Prepend(root);

    private static IEnumerable<string> AllNames(SceneObject root) => All(root).Select(x => x.Name).Distinct();

    private static IEnumerable<string> NamesFor(SceneObject target, Component? main) =>
        AllNames(target).Concat(main == null ? [] : AuthoredMembers.Of(main.GetType()).Names);

    private static Type? FindClass(string name) => ComponentClasses.Find(name);

    private static void SetLayer(SceneObject target, int layer)
    {
        foreach (var below in All(target))
            below.Layer = layer;
    }

    private void Fault(XObject place, string text)
    {
        var (line, column) = place.Place();
        faults.Add($"{file}({line},{column}): {text}");
    }
}
