using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>What the game asks of the lobby.</summary>
public abstract class NetOperationRequest : Record, IAbstractSerializable
{
    [JsonIgnore]
    public virtual bool NeedLog => true;

    public override string ToString() => GetType().Name;
}
