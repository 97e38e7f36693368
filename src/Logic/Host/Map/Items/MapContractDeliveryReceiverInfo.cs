using LibCore.Serialization;

namespace RuvAzor.Host;

/// <summary>Who waits for a delivery; the client alone knows of it.</summary>
[BinSerializable("b0d1c993-5a09-49d5-962e-15523d951a9f")]
public class MapContractDeliveryReceiverInfo : MapItemInfo;
