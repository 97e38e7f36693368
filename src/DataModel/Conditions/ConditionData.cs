using LibCore.Serialization;

namespace RuvAzor.Data;

public class ConditionData : Record
{
    public CommandType Type { get; set; }

    public string Value { get; set; } = "";

    public ConditionData[] Conditions { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Type = f.Enum(Type);
        Value = f.Text(Value);
        Conditions = f.Array(Conditions) ?? [];
    }
}
