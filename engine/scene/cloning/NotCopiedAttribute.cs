namespace Corvane3.Engine.Scene;

/// <summary>Excludes a public member from cloning: transient state, or an alias for other members.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;
