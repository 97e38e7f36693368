/*
 * Signals updated map quads without saying which, so listeners must look for themselves.
 */
namespace RuvAzor.Data;

public class MapQuadsUpdatedEvent : IGameEvent;
