namespace Oxbrill;

/// <summary>An object that has two more references in files of the editor.</summary>
public abstract class EditorExtension : Object
{
    protected EditorExtension(ObjectReader r) : base(r) => r.SkipPPtrs(platform == BuildTarget.NoTarget ? 2 : 0);
}
