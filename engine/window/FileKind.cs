namespace Corvane3.Engine.Window;

/// <summary>A choice in a file dialog: its name, and endings without dots, divided by semicolons ("png;jpg").</summary>
public readonly record struct FileKind(string Name, string Endings);
