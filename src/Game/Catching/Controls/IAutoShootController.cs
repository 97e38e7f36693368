namespace OrvikClient.Catching;

/// <summary>Decides when the wand shoots by itself.</summary>
public interface IAutoShootController
{
    bool EnableShooting { get; set; }

    /// <param name="hasCreatureHit">The creature is in the line of fire.</param>
    void UpdateAutoShoot(bool hasCreatureHit);
}
