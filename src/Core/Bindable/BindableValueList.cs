/*
 * Finds references by reflection and handles them as a group. CollectValues fills the list that
 * validation, binding and unbinding then go through. The list holds the properties' own objects,
 * so binding here changes what the owner reads.
 */
using System.Reflection;

namespace LibCore.Bindable;

/// <summary>
/// The references of an object and its children: collect them once, hold them against a record when it is loaded, then bind and unbind.
/// </summary>
public sealed class BindableValueList
{
    private readonly List<IBindableValue> refValues = new(2);

    /// <summary>
    /// Adds to the list without clearing it. The children must form a tree, since one that leads
    /// back to its parent would recurse without end.
    /// </summary>
    public void CollectValues(IBindableInstance item, Func<IBindableInstance, IEnumerable<IBindableInstance>?>? getChildren = null)
    {
        var type = item.GetType();
        for (var declaring = type; declaring != null; declaring = declaring.BaseType)
        {
            // One level at a time; without DeclaredOnly, inherited properties would turn up again
            // at each base class.
            foreach (var property in declaring.GetProperties(BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public))
                Collect(item, type, property);
        }

        getChildren?.Invoke(item).ForEach(x => CollectValues(x, getChildren));
    }

    public void ValidateReferences(IBindableParameters data, BindableParamMeta[] editorParams)
    {
        string[] args = data.Parameters ?? [];
        // Counts positions, not references, as several may share one: indexes 0, 1 and 1 need two
        // parameters. Indexes 0 and 2 need two as well, but then 2 is out of range and Validate
        // throws.
        int required = refValues.Select(static x => x.Index).Distinct().Count();
        if (args.Length != required)
            throw new BindableParameterException($"Parameters count mismatch: database={args.Length} and required={required}");
        if (args.Length != editorParams.Length)
            throw new BindableParameterException(
                $"Parameters count mismatch: CardEffectType attributes={editorParams.Length} and required={args.Length}");
        refValues.ForEach(x => x.Validate(args, editorParams));
    }

    /// <summary>
    /// Checks nothing itself; a record with too few parameters fails in the middle, with some
    /// references already bound.
    /// </summary>
    public void BindValues(IBindableParameters data) => refValues.ForEach(x => x.Bind(data.Parameters ?? []));

    public void UnbindValues() => refValues.ForEach(static x => x.Reset());

    private void Collect(IBindableInstance item, Type type, PropertyInfo property)
    {
        // Comes before the getter is called, so an ignored property is never read and needs no
        // other mark.
        if (property.HasAttribute<IgnoreAttribute>())
            return;
        object? value = property.GetValue(item);
        bool isRequired = property.HasAttribute<RequiredAttribute>();
        // Holds for properties of whatever type, so a new public property without a mark makes
        // collecting fail.
        if (!isRequired && !property.HasAttribute<OptionalAttribute>())
            throw new BindableParameterException($"[Required] or [Optional] attribute required for {type.Name}.{property.Name}");
        if (value == null && isRequired)
            throw new BindableParameterException($"[Required] property value not set in {type.Name}.{property.Name}");
        // Constants don't implement IBindableValue, so they stay out of the list and keep their
        // value when the rest is unbound.
        if (value is IBindableValue reference)
        {
            // The object's actual class, even for an inherited property, so that validation errors
            // name the concrete class.
            reference.OwnerType = type;
            refValues.Add(reference);
        }
    }
}
