using System.Reflection;

namespace Corvane3.Engine.Scene;

/// <summary>Copies a member that each owner creates itself, by letting it copy from the original.</summary>
internal sealed class PartCopier(PropertyInfo property) : MemberCopier
{
    public override void Copy(object source, object target, CloneMap map)
    {
        if (property.GetValue(source) is { } from && property.GetValue(target) is ICopied to) to.TakeFrom(from, map);
    }
}
