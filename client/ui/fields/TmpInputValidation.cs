namespace Corvane3.UI;

/// <summary>The same, by the name that newer views know.</summary>
public sealed class TmpInputValidation : InputValidation;
