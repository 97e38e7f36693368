namespace OrvikClient.Fx;

public interface IEffectPart
{
    SpawnType SpawnType { get; }

    SpawnDirectionType Direction { get; }
}
