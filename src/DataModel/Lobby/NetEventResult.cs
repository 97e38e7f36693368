using LibCore.Serialization;

namespace RuvAzor.Data;

public abstract class NetEventResult : Record, IAbstractSerializable;
