using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Which pet an enemy may bring into battle, and how often.</summary>
public class EnemyPetSpawnData : Record
{
    /// <summary>In percent.</summary>
    public float ShowEnemyPetBattleProbability { get; set; }

    public RandomPetType[] RandomPetTypes { get; set; } = [];

    /// <summary>One of the pets, each about as likely as its weight says; null when there is none.</summary>
    public RandomPetType? ByWeight(Random random)
    {
        if (RandomPetTypes.Length < 2)
            return RandomPetTypes.FirstOrDefault();
        int rolled = random.Next(RandomPetTypes.Sum(x => x.WholeWeight) + 1);
        int sum = 0;
        return Array.Find(RandomPetTypes, x => (sum += x.WholeWeight) >= rolled);
    }

    protected override void Fields(FieldStream f)
    {
        ShowEnemyPetBattleProbability = f.Float32(ShowEnemyPetBattleProbability);
        RandomPetTypes = f.Array(RandomPetTypes) ?? [];
    }

    public class RandomPetType : Record
    {
        [PrimaryKey]
        public long DataRef { get; set; }

        public float Weight { get; set; }

        internal int WholeWeight => (int)MathF.Ceiling(Weight * 1000);

        protected override void Fields(FieldStream f)
        {
            DataRef = f.Int64(DataRef);
            Weight = f.Float32(Weight);
        }
    }
}
