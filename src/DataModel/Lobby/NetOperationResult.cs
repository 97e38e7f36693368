using LibCore.Serialization;

namespace RuvAzor.Data;

public abstract class NetOperationResult : Record, IAbstractSerializable;
