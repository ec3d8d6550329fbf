/*
 * Binds the accessors to typed delegates once, so that a copy costs two calls and no reflection.
 * MemberPlan makes one only for a property whose getter and setter are both public.
 */
using System.Reflection;

namespace Corvane3.Engine.Scene;

/// <summary>Copies a settable property without boxing.</summary>
internal sealed class PropertyCopier<TOwner, TValue> : MemberCopier
    where TOwner : class
{
    private readonly Func<TOwner, TValue> get;
    private readonly Action<TOwner, TValue> set;
    /// <summary>
    /// False for value types, which therefore never pass through the object parameter of
    /// ValueCopier.Copy.
    /// </summary>
    private readonly bool looksInside = ValueCopier.Matters(typeof(TValue));

    public PropertyCopier(PropertyInfo property)
    {
        get = property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
        set = property.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();
    }

    public override void Copy(object source, object target, CloneMap map)
    {
        var value = get((TOwner)source);
        set((TOwner)target, looksInside ? (TValue)ValueCopier.Copy(value, map)! : value);
    }
}
