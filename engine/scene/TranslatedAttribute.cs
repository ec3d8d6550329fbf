namespace Corvane3.Engine.Views;

/// <summary>Marks a text that the user reads: from files it comes translated, and again when the language changes.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class TranslatedAttribute : Attribute;
