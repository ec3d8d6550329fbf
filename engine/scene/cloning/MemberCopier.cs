namespace Corvane3.Engine.Scene;

/// <summary>Copies one member from an object to its clone.</summary>
internal abstract class MemberCopier
{
    public abstract void Copy(object source, object target, CloneMap map);
}
