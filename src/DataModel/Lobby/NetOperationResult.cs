using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>What the lobby has to say about a request.</summary>
public abstract class NetOperationResult : Record, IAbstractSerializable
{
    [JsonIgnore]
    public virtual bool NeedLog => true;

    public override string ToString() => GetType().Name;
}
