/*
 * Declares a record that stores nothing; inside EnemyPetSpawnData the nested class of the same
 * name hides it.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class RandomPetType : Record
{
    protected override void Fields(FieldStream f)
    {
    }
}
