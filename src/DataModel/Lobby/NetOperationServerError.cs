using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The lobby itself failed.</summary>
[BinSerializable("16b2a81f-ccd5-4d7a-b31a-0fc9e63cdc7a")]
public class NetOperationServerError : NetOperationError;
