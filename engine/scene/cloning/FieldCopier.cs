/*
 * Reads and writes by reflection, and sends a value through ValueCopier only if the field's
 * declared type calls for it.
 */
using System.Reflection;

namespace Corvane3.Engine.Scene;

/// <summary>Copies a public field.</summary>
internal sealed class FieldCopier(FieldInfo field) : MemberCopier
{
    private readonly bool looksInside = ValueCopier.Matters(field.FieldType);

    public override void Copy(object source, object target, CloneMap map)
    {
        var value = field.GetValue(source);
        field.SetValue(target, looksInside ? ValueCopier.Copy(value, map) : value);
    }
}
