using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What is particular to one kind of consumable item.</summary>
public interface IConsumableItemDataEx : IAbstractSerializable;
