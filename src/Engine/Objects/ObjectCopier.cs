using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace SceneEngine;

/// <summary>
/// Copies a tree of objects with the state of all their components. What a field holds decides:
/// <list type="bullet">
/// <item>plain values and texts are copied; an <see cref="IAsset"/> is shared;</item>
/// <item>a reference to an object or component of the tree becomes one into the copy, any other stays as it is;</item>
/// <item>arrays, lists and dictionaries are new, their items follow the same rules;</item>
/// <item>a helper object that the component's constructor made stays the copy's own and gets the original's state; other objects are shared;</item>
/// <item>events and callbacks start empty, apart from handlers that a template names; running work and [NotCopied] members start afresh.</item>
/// </list>
/// </summary>
internal sealed class ObjectCopier
{
    private static readonly ConcurrentDictionary<Type, FieldCopy> FieldCopies = new();
    private static readonly ConcurrentDictionary<Type, bool> PlainTypes = new();

    /// <summary>What it knows of a copy is forgotten without giving back the room; more than this is rare.</summary>
    private const int MostKept = 200;

    [ThreadStatic] private static ObjectCopier? resting;

    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    private ObjectCopier()
    {
    }

    private delegate void FieldCopy(ObjectCopier copier, object from, object to);

    public static SceneObject Copy(SceneObject original)
    {
        // Constructors may copy something, too.
        var copier = resting ?? new ObjectCopier();
        resting = null;
        var copy = copier.CopyTree(original);
        copier.CopyState(original, copy);
        if (copier.copies.Count > MostKept)
            return copy;
        copier.copies.Clear();
        resting = copier;
        return copy;
    }

    /// <summary>Makes ready to copy objects of the class; from any thread.</summary>
    public static void Prepare(Type type) => FieldCopyOf(type);

    private SceneObject CopyTree(SceneObject original)
    {
        var copy = SceneObject.Asleep(original.Name, original.Node is RectNode ? new RectNode() : new Node());
        (copy.Layer, copy.Nesting, copy.SurvivesSceneLoad) = (original.Layer, original.Nesting, original.SurvivesSceneLoad);
        copy.SetActive(original.ActiveSelf);
        copies[original] = copy;
        copies[original.Node] = copy.Node;
        foreach (var part in original.Parts)
        {
            if (part is Node || part.IsDestroyed)
                continue;
            var copied = (Component)Activator.CreateInstance(part.GetType(), nonPublic: true)!;
            copy.Attach(copied);
            copies[part] = copied;
        }

        foreach (var child in original.Node.ChildList)
        {
            if (!child.IsDestroyed)
                CopyTree(child.Owner).Node.SetParent(copy.Node, keepWorld: false);
        }

        return copy;
    }

    private void CopyState(SceneObject original, SceneObject copy)
    {
        int at = 0;
        foreach (var part in original.Parts)
        {
            if (part.IsDestroyed)
                continue;
            var copied = copy.Components[at++];
            FieldCopyOf(part.GetType())(this, part, copied);
            copied.Enabled = part.Enabled;
            if (part.AuthoredHandlers is not { } handlers)
                continue;
            foreach (var handler in handlers)
                copied.AddHandler(handler with { Target = (Component)CopyReference(handler.Target, null)! });
        }

        at = 0;
        foreach (var child in original.Node.ChildList)
        {
            if (!child.IsDestroyed)
                CopyState(child.Owner, copy.Node.ChildList[at++].Owner);
        }
    }

    /// <summary>What a copied field holds instead of <paramref name="from"/>; <paramref name="own"/> is what its constructor put there.</summary>
    private object? CopyReference(object? from, object? own)
    {
        if (from == null)
            return null;
        if (copies.TryGetValue(from, out object? known))
            return known;
        switch (from)
        {
            case SceneEntity or IAsset or string or Type:
                return from;
            case Delegate or Routine or Tween or Task or CancellationTokenSource:
                return own;
            case Array array:
                return CopyArray(array);
            case IList list:
                return CopyList(list, own as IList ?? (IList)Activator.CreateInstance(from.GetType())!);
            case IDictionary dictionary:
                return CopyDictionary(dictionary, own as IDictionary ?? (IDictionary)Activator.CreateInstance(from.GetType())!);
        }

        if (own == null)
            return from;
        var type = from.GetType();
        if (own.GetType() != type || type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true)
            return own;
        copies[from] = own;
        FieldCopyOf(type)(this, from, own);
        return own;
    }

    private Array CopyArray(Array from)
    {
        var copy = (Array)from.Clone();
        copies[from] = copy;
        if (copy.Rank == 1 && !IsPlain(from.GetType().GetElementType()!))
        {
            for (int i = 0; i < copy.Length; i++)
                copy.SetValue(CopyItem(copy.GetValue(i)), i);
        }

        return copy;
    }

    private IList CopyList(IList from, IList to)
    {
        copies[from] = to;
        to.Clear();
        foreach (object? item in from)
            to.Add(CopyItem(item));
        return to;
    }

    private IDictionary CopyDictionary(IDictionary from, IDictionary to)
    {
        copies[from] = to;
        to.Clear();
        foreach (DictionaryEntry entry in from)
            to[CopyItem(entry.Key)!] = CopyItem(entry.Value);
        return to;
    }

    private object? CopyItem(object? item) => item == null || item.GetType().IsValueType ? CopyBoxed(item) : CopyReference(item, null);

    /// <summary>A value with references in it, such as a pair of a control and its name.</summary>
    private T CopyStruct<T>(T value) => (T)CopyBoxed(value)!;

    private object? CopyBoxed(object? value)
    {
        if (value == null || IsPlain(value.GetType()))
            return value;
        object copy = RuntimeHelpers.GetObjectValue(value);
        foreach (var field in value.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            if (!IsPlain(field.FieldType))
                field.SetValue(copy, CopyItem(field.GetValue(value)));
        }

        return copy;
    }

    private static FieldCopy FieldCopyOf(Type type) => FieldCopies.GetOrAdd(type, Compile);

    /// <summary>Copying by reflection alone takes longer than everything else about opening a window.</summary>
    private static FieldCopy Compile(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var method = new DynamicMethod("CopyFields", null, [typeof(ObjectCopier), typeof(object), typeof(object)], typeof(ObjectCopier), skipVisibility: true);
        var il = method.GetILGenerator();
        var copies = il.DefineLabel();
        il.Emit(OpCodes.Ldarg_0);
        il.Emit(OpCodes.Brtrue, copies);
        il.Emit(OpCodes.Ret);
        il.MarkLabel(copies);
        for (var level = type; level != typeof(Component) && level != typeof(object) && level != null; level = level.BaseType)
        {
            foreach (var field in level.GetFields(own))
            {
                if (IsCopied(field, level))
                    EmitCopy(il, field);
            }
        }

        il.Emit(OpCodes.Ret);
        var copy = method.CreateDelegate<FieldCopy>();

        // The first call makes machine code of it, and copies nothing.
        copy(null!, null!, null!);
        return copy;
    }

    private static void EmitCopy(ILGenerator il, FieldInfo field)
    {
        var type = field.FieldType;
        if (IsPlain(type))
        {
            il.Emit(OpCodes.Ldarg_2);
            il.Emit(OpCodes.Ldarg_1);
            il.Emit(OpCodes.Ldfld, field);
        }
        else if (type.IsValueType)
        {
            il.Emit(OpCodes.Ldarg_2);
            il.Emit(OpCodes.Ldarg_0);
            il.Emit(OpCodes.Ldarg_1);
            il.Emit(OpCodes.Ldfld, field);
            il.Emit(OpCodes.Call, typeof(ObjectCopier).GetMethod(nameof(CopyStruct), BindingFlags.Instance | BindingFlags.NonPublic)!.MakeGenericMethod(type));
        }
        else
        {
            il.Emit(OpCodes.Ldarg_2);
            il.Emit(OpCodes.Ldarg_0);
            il.Emit(OpCodes.Ldarg_1);
            il.Emit(OpCodes.Ldfld, field);
            il.Emit(OpCodes.Ldarg_2);
            il.Emit(OpCodes.Ldfld, field);
            il.Emit(OpCodes.Call, typeof(ObjectCopier).GetMethod(nameof(CopyReference), BindingFlags.Instance | BindingFlags.NonPublic)!);
            il.Emit(OpCodes.Castclass, type);
        }

        il.Emit(OpCodes.Stfld, field);
    }

    private static bool IsCopied(FieldInfo field, Type level)
    {
        if (field.IsDefined(typeof(NotCopiedAttribute)))
            return false;
        // The field behind an automatic property: "<Name>k__BackingField".
        return !field.Name.StartsWith('<')
            || level.GetProperty(field.Name[1..field.Name.IndexOf('>')], BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                is not { } property
            || !property.IsDefined(typeof(NotCopiedAttribute));
    }

    private static bool IsPlain(Type type) => PlainTypes.GetOrAdd(type, FindIfPlain);

    private static bool FindIfPlain(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type.IsPointer || type == typeof(string))
            return true;
        return type.IsValueType
            && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).All(x => IsPlain(x.FieldType));
    }
}
