using System.Reflection;
using LibCore.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;
using RuvAzor.Data;

namespace DataModelTests.Records;

public class RoundTripTests
{
    private static readonly JsonSerializerSettings EveryMember = new()
    {
        ContractResolver = new BinaryMembers(),
        TypeNameHandling = TypeNameHandling.Auto,
        Formatting = Formatting.Indented,
    };

    public static TheoryData<string> Records =>
        [.. AllRecords().Select(x => x.FullName!).Order(StringComparer.Ordinal)];

    [Theory]
    [MemberData(nameof(Records))]
    public void Every_member_comes_back_unless_it_is_marked(string name)
    {
        FastSerializer.Init(force: false);
        var type = typeof(FullClientData).Assembly.GetType(name)!;
        for (int round = 0; round < 4; round++)
        {
            var written = (IFastSerializable)new RecordFiller(round).Fill(type);
            string before = JsonConvert.SerializeObject(written, EveryMember);
            byte[] bytes = ToBytes(written);

            var read = (IFastSerializable)Activator.CreateInstance(type)!;
            read.Read(new BinaryReader(new MemoryStream(bytes)));
            Assert.Equal(before, JsonConvert.SerializeObject(read, EveryMember));
            Assert.Equal(bytes, ToBytes(read));
        }
    }

    private static IEnumerable<Type> AllRecords() => typeof(FullClientData).Assembly.GetTypes().Where(
        x => x is { IsClass: true, IsAbstract: false, IsGenericType: false } && x.IsAssignableTo(typeof(IFastSerializable)) && !IsPresetList(x));

    private static bool IsPresetList(Type type) =>
        type.BaseType is { IsGenericType: true } list && list.GetGenericTypeDefinition() == typeof(PresetList<>);

    private static byte[] ToBytes(IFastSerializable record)
    {
        var buffer = new MemoryStream();
        record.Write(new BinaryWriter(buffer));
        return buffer.ToArray();
    }

    /// <summary>Shows what the binary form holds, whatever the authored form looks like.</summary>
    private sealed class BinaryMembers : DefaultContractResolver
    {
        protected override JsonConverter? ResolveContractConverter(Type objectType) =>
            objectType.IsValueType ? base.ResolveContractConverter(objectType) : null;

        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            property.Ignored = !property.Writable || member.IsDefined(typeof(BinIgnoreAttribute));
            return property;
        }
    }
}
