/*
 * Tells that a contract is gone, identifying it by template id.
 */
namespace RuvAzor.Data;

public class ContractRemovedEvent : IServerResponse
{
    public long ConractTemplateId { get; set; }
}
