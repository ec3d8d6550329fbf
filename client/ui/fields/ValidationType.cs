namespace Corvane3.UI;

/// <summary>What a text field takes: anything, what can name a file, or anything without spaces.</summary>
public enum ValidationType { None, Path, NoSpace }
