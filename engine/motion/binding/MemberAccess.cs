using System.Linq.Expressions;
using System.Reflection;

namespace Corvane3.Engine.Motion;

/// <summary>Reads and writes one member of a class, perhaps inside of records that it holds, without boxing the value.</summary>
internal sealed class MemberAccess<T>
{
    public MemberAccess(Type owner, MemberInfo[] path)
    {
        var subject = Expression.Parameter(typeof(object));
        Expression member = Expression.Convert(subject, owner);
        foreach (var step in path) member = Expression.MakeMemberAccess(member, step);
        Get = Expression.Lambda<Func<object, T>>(member, subject).Compile();
        var value = Expression.Parameter(typeof(T));
        if (CanBeSet(path[^1])) Set = Expression.Lambda<Action<object, T>>(Expression.Assign(member, value), subject, value).Compile();
        else Set = (_, _) => throw new InvalidOperationException($"{path[^1].Name} cannot be set.");
    }

    public Func<object, T> Get { get; }

    public Action<object, T> Set { get; }

    internal static bool CanBeSet(MemberInfo member) =>
        member is PropertyInfo { SetMethod.IsPublic: true } or FieldInfo { IsInitOnly: false };
}
