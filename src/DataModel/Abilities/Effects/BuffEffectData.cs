using LibCore.Serialization;

namespace RuvAzor.Data.Items;

/// <summary>Raises or lowers a figure for some time.</summary>
[BinSerializable("9e0c6178-5583-48ab-a043-4373613ca4c3")]
public class BuffEffectData : UpgradableEffectData
{
    public override AbilityParamsType ParamsClass => AbilityParamsType.AbilityBuffParams;
}
