/*
 * Names the two scopes that a field event can have.
 */
namespace Birchen.InGameField;

public enum EventScope { Global, Local }
