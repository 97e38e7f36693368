using RuvAzor.Data;

namespace DataModelTests.Map;

public class EnemyPetSpawnDataTests
{
    [Theory]
    [InlineData(new[] { 0.5f, 0.5f }, 500, 0)]
    [InlineData(new[] { 0.5f, 0.5f }, 501, 1)]
    [InlineData(new[] { 0.5f, 0.5f }, 1000, 1)]
    [InlineData(new[] { 0f, 0.0001f }, 0, 0)]
    [InlineData(new[] { 0f, 0.0001f }, 1, 1)]
    public void Pets_come_by_weight(float[] weights, int rolled, int expected)
    {
        var pets = new EnemyPetSpawnData
        {
            RandomPetTypes = [.. weights.Select((x, i) => new EnemyPetSpawnData.RandomPetType { DataRef = i, Weight = x })],
        };
        Assert.Equal(expected, pets.ByWeight(new Rolled(rolled))!.DataRef);
    }

    [Fact]
    public void A_single_pet_needs_no_luck()
    {
        var pets = new EnemyPetSpawnData();
        Assert.Null(pets.ByWeight(null!));
        pets.RandomPetTypes = [new()];
        Assert.Same(pets.RandomPetTypes[0], pets.ByWeight(null!));
    }

    private sealed class Rolled(int value) : Random(0)
    {
        public override int Next(int maxValue) => value < maxValue ? value : throw new ArgumentOutOfRangeException(nameof(maxValue));
    }
}
