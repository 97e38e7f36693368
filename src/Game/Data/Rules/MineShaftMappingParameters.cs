namespace OrvikClient.Data;

/// <summary>Who guards mine shafts.</summary>
public sealed class MineShaftMappingParameters : BaseCreatureMappingParameters;
