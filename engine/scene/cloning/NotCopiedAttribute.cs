namespace Corvane3.Engine.Scene;

/// <summary>Marks a public member that is no data of its own: a state of the moment, or another way to write other members.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;
