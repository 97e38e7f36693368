using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A list that may name a preset instead of its own entries.</summary>
public abstract class GameDataBindable : Record;
