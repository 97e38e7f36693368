using LibCore.Serialization;

namespace RuvAzor.Data;

public abstract class NetOperationRequest : Record, IAbstractSerializable;
