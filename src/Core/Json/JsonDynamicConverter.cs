using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace LibCore.Json;

/// <summary>Reads and writes the records of a polymorphic family, whose JSON objects name their own class.</summary>
public sealed class JsonDynamicConverter<TBase, TResolver> : JsonConverter
    where TBase : class
    where TResolver : IJsonDynamicConverterResolver, new()
{
    private static readonly TResolver Resolver = new();

    private static readonly JsonSerializer Inner = JsonSerializer.Create(
        new JsonSerializerSettings { ContractResolver = new BaseSpecifiedConcreteClassConverter() });

    public override bool CanConvert(Type objectType) => typeof(TBase).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        var json = JObject.Load(reader);
        var type = Resolver.GetType(json);
        return type is { IsAbstract: false } && CanConvert(type)
            ? json.ToObject(type, Inner)
            : throw new InvalidOperationException($"Cannot detect class from Json object '{json.ToString().Take(128)}'");
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var json = JObject.FromObject(value!, Inner);
        Resolver.WriteType(json, value!.GetType());
        json.WriteTo(writer);
    }

    /// <summary>
    /// Lets the concrete classes be read and written member by member, instead of by this converter again. Members declared with
    /// the abstract base keep it: the serializer would choose by the value's own class and leave out its name.
    /// </summary>
    private sealed class BaseSpecifiedConcreteClassConverter : DefaultContractResolver
    {
        protected override JsonConverter? ResolveContractConverter(Type objectType) =>
            typeof(TBase).IsAssignableFrom(objectType) && !objectType.IsAbstract
                ? null
                : base.ResolveContractConverter(objectType);

        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            var type = property.PropertyType!;
            if (IsAbstractOfFamily(type))
                property.Converter ??= new JsonDynamicConverter<TBase, TResolver>();
            else if (IsAbstractOfFamily(type.GetElementType() ?? type.GenericTypeArguments.LastOrDefault()))
                property.ItemConverter ??= new JsonDynamicConverter<TBase, TResolver>();
            return property;
        }

        private static bool IsAbstractOfFamily(Type? type) => type is { IsAbstract: true } && typeof(TBase).IsAssignableFrom(type);
    }
}
