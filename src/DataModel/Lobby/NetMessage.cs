using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>An envelope in the exchange with the lobby.</summary>
public abstract class NetMessage : Record, IAbstractSerializable
{
    [JsonIgnore]
    public virtual bool NeedLog => true;

    public override string ToString() => GetType().Name;
}
