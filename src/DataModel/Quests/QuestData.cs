using LibCore.Serialization;

namespace RuvAzor.Data;

public abstract class QuestData : Record, IAbstractSerializable;
