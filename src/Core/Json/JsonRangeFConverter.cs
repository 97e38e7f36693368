using System.Globalization;
using Newtonsoft.Json;

namespace LibCore.Json;

public sealed class JsonRangeFConverter : JsonIntervalConverter<RangeF, float>
{
    protected override string NumberName => "Float";

    protected override (float Min, float Max) Ends(RangeF value) => (value.min, value.max);

    protected override RangeF Create(float from, float to) => new(from, to);

    protected override bool TryRead(JsonReader reader, out float value)
    {
        bool fits = reader.TokenType is JsonToken.Integer or JsonToken.Float;
        value = fits ? Convert.ToSingle(reader.Value, CultureInfo.InvariantCulture) : 0;
        return fits;
    }
}
