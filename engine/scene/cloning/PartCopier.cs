using System.Reflection;

namespace Corvane3.Engine.Scene;

/// <summary>A part that every owner makes for itself, and that takes over what it wants.</summary>
internal sealed class PartCopier(PropertyInfo property) : MemberCopier
{
    public override void Copy(object source, object target, CloneMap map)
    {
        if (property.GetValue(source) is { } from && property.GetValue(target) is ICopied to) to.TakeFrom(from, map);
    }
}
