namespace Corvane3.Engine.Views;

/// <summary>Where something was written: a file and its line, or the name of a pack.</summary>
public readonly record struct Origin(string File, int Line = 0)
{
    public override string ToString() => Line > 0 ? $"{File}:{Line}" : File ?? "";
}
