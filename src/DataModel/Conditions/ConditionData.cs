using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>One node of an authored condition: a command with its argument or its children.</summary>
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
