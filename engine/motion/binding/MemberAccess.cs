using System.Reflection;

namespace Corvane3.Engine.Motion;

/// <summary>
/// Reads and writes one member of an object, perhaps inside of records that it holds. Nothing is compiled for it: that would cost the frame
/// in which a clip first moves something.
/// </summary>
internal sealed class MemberAccess<T>
{
    public MemberAccess(object subject, MemberInfo[] path)
    {
        if (path is [PropertyInfo property])
        {
            Get = property.GetMethod!.CreateDelegate<Func<T>>(subject);
            Set = CanBeSet(property) ? property.SetMethod!.CreateDelegate<Action<T>>(subject) : _ => throw Fixed(property);
            return;
        }
        var (holders, member) = (path[..^1], path[^1]);
        object Holder() => holders.Aggregate(subject, (holder, step) => Read(step, holder)!);
        Get = () => (T)Read(member, Holder())!;
        Set = value => Write(member, Holder(), value);
    }

    public Func<T> Get { get; }

    public Action<T> Set { get; }

    internal static bool CanBeSet(MemberInfo member) =>
        member is PropertyInfo { SetMethod.IsPublic: true } or FieldInfo { IsInitOnly: false };

    private static object? Read(MemberInfo member, object holder) =>
        member is PropertyInfo property ? property.GetValue(holder) : ((FieldInfo)member).GetValue(holder);

    private static void Write(MemberInfo member, object holder, T value)
    {
        if (!CanBeSet(member)) throw Fixed(member);
        if (member is PropertyInfo property) property.SetValue(holder, value);
        else ((FieldInfo)member).SetValue(holder, value);
    }

    private static InvalidOperationException Fixed(MemberInfo member) => new($"{member.Name} cannot be set.");
}
