using System.Globalization;
using Newtonsoft.Json;

namespace LibCore.Json;

public sealed class JsonRangeConverter : JsonIntervalConverter<Range, int>
{
    protected override string NumberName => "Integer";

    protected override (int Min, int Max) Ends(Range value) => (value.min, value.max);

    protected override Range Create(int from, int to) => new(from, to);

    protected override bool TryRead(JsonReader reader, out int value)
    {
        bool fits = reader.TokenType == JsonToken.Integer;
        value = fits ? Convert.ToInt32(reader.Value, CultureInfo.InvariantCulture) : 0;
        return fits;
    }
}
