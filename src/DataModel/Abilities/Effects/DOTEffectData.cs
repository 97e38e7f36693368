using LibCore.Serialization;

namespace RuvAzor.Data.Items;

/// <summary>Damage spread over several ticks.</summary>
[BinSerializable("7d90a670-aaa2-48d8-a4b2-7d10c050f3f8")]
public class DOTEffectData : AttackEffectData
{
    public int NumTicks { get; set; }

    /// <summary>The first tick falls at once.</summary>
    public bool InstantDamage { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        NumTicks = f.Int32(NumTicks);
        InstantDamage = f.Bool(InstantDamage);
    }
}
