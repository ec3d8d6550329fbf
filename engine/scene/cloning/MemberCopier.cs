namespace Corvane3.Engine.Scene;

/// <summary>Carries one member from an object to its copy.</summary>
internal abstract class MemberCopier
{
    public abstract void Copy(object source, object target, CloneMap map);
}
