using LibCore.Serialization;

namespace RuvAzor.Data;

public class EnemyPetSpawnData : Record
{
    public float ShowEnemyPetBattleProbability { get; set; }

    public RandomPetType[] RandomPetTypes { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        ShowEnemyPetBattleProbability = f.Float32(ShowEnemyPetBattleProbability);
        RandomPetTypes = f.Array(RandomPetTypes) ?? [];
    }
}
