namespace Kestrel.Sandbox;

/// <summary>One line of the list of saved boards.</summary>
/// <param name="updated">Unix time in milliseconds.</param>
public sealed record SandboxSavedEntry(string file, string name, int subjectCode, string summary, long updated);
