namespace OrvikClient.Fx;

/// <summary>What a quality means for effects.</summary>
/// <param name="particleEmissionDivider">Effects have so many times fewer particles.</param>
public readonly record struct QualityGPUSettings(float particleEmissionDivider);
