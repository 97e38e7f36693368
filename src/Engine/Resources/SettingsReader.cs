using System.Globalization;
using Newtonsoft.Json;

namespace SceneEngine;

/// <summary>
/// Settings classes written as JSON: members by their exact names, values as in <see cref="AuthoredText"/> where JSON has no form for them.
/// </summary>
internal static class SettingsReader
{
    public static object Read(ResourceFile file, Type type)
    {
        var settings = new JsonSerializerSettings
        {
            MissingMemberHandling = MissingMemberHandling.Error,
            ObjectCreationHandling = ObjectCreationHandling.Replace,
            Converters = { new TextConverter(file.Resources) },
        };
        return JsonConvert.DeserializeObject(file.Text, type, settings) ?? throw new JsonSerializationException("the file is empty");
    }

    private sealed class TextConverter(Resources resources) : JsonConverter
    {
        public override bool CanWrite => false;

        public override bool CanConvert(Type objectType) =>
            objectType.IsEnum || AuthoredText.IsResource(objectType) || (objectType.IsValueType && !objectType.IsPrimitive && Nullable.GetUnderlyingType(objectType) == null)
            || objectType == typeof(Curve);

        public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
        {
            if (reader.TokenType == JsonToken.StartObject)
            {
                object made = Activator.CreateInstance(objectType)!;
                serializer.Populate(reader, made);
                return made;
            }

            return reader.Value == null
                ? null
                : AuthoredText.Parse(Convert.ToString(reader.Value, CultureInfo.InvariantCulture)!, objectType, resources);
        }

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
    }
}
