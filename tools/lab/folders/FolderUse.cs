namespace Corvane3.Tools.Lab.Folders;

/// <summary>A name in one folder of a floor that another declares.</summary>
public sealed record FolderUse(string From, string To, string Name, string File, int Line)
{
    public override string ToString() => $"{From} uses {To}: {Name} in {File}:{Line}";
}
