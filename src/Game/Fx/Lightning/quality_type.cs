namespace OrvikClient.Fx;

/// <summary>How finely a bolt is drawn.</summary>
public enum quality_type
{
    super_fast = 0,
    fast = 1,
    high_quality = 2,
    super_high_quality = 3,
}
