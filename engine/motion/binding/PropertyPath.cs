using System.Collections.Concurrent;
using System.Reflection;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>A path such as "Tint.A" or "Material.Glow", looked up in one class once and for all.</summary>
internal sealed class PropertyPath
{
    private static readonly ConcurrentDictionary<(Type, string), PropertyPath?> Known = new();

    private readonly Func<SceneObject, AnimatedProperty> make;

    private PropertyPath(string name, int mask, Func<SceneObject, AnimatedProperty> make)
    {
        Name = name;
        Mask = mask;
        this.make = make;
    }

    /// <summary>The path without the number it ends in: what is read and written at once.</summary>
    public string Name { get; }

    /// <summary>Which of the value's numbers are meant.</summary>
    public int Mask { get; }

    /// <summary>Null if the class has no such property, or one that no curve can write.</summary>
    public static PropertyPath? Find(Type owner, string path) => Known.GetOrAdd((owner, path), static key => Read(key.Item1, key.Item2));

    public AnimatedProperty On(SceneObject owner) => make(owner);

    private static PropertyPath? Read(Type owner, string path)
    {
        var words = path.Split('.');
        var members = new List<MemberInfo>();
        var type = owner;
        for (var i = 0; i < words.Length; i++)
        {
            if (MemberOf(type, words[i]) is not { } member) return null;
            members.Add(member);
            type = member is PropertyInfo property ? property.PropertyType : ((FieldInfo)member).FieldType;
            var rest = words.AsSpan(i + 1);
            if (AnimatableValues.Knows(type)) return Value([.. members], type, rest, string.Join('.', words[..(i + 1)]));
            if (type == typeof(Material)) return MaterialValue([.. members], rest, string.Join('.', words[..Math.Min(words.Length, i + 2)]));
        }
        return null;
    }

    private static PropertyPath? Value(MemberInfo[] members, Type type, ReadOnlySpan<string> rest, string name)
    {
        var kind = AnimatableValues.Of(type);
        var mask = MaskOf(rest, kind.Letters);
        if (mask == 0 || !MemberAccess<int>.CanBeSet(members[^1])) return null;
        return new PropertyPath(name, mask, owner => kind.Find(owner, members));
    }

    private static PropertyPath? MaterialValue(MemberInfo[] members, ReadOnlySpan<string> rest, string name)
    {
        if (rest.IsEmpty) return null;
        var value = rest[0];
        var letters = rest is [_, "R" or "G" or "B" or "A"] ? "RGBA" : "XYZW";
        var mask = rest.Length == 1 ? 1 : MaskOf(rest[1..], letters);
        if (mask == 0) return null;
        return new PropertyPath(name, mask, owner => new AnimatedMaterialValue(owner, new MemberAccess<Material?>(owner, members), value));
    }

    private static int MaskOf(ReadOnlySpan<string> rest, string letters) => rest switch
    {
        [] => (1 << Math.Max(1, letters.Length)) - 1,
        [{ Length: 1 } letter] when letters.Contains(letter, StringComparison.OrdinalIgnoreCase) =>
            1 << letters.IndexOf(letter, StringComparison.OrdinalIgnoreCase),
        _ => 0,
    };

    private static MemberInfo? MemberOf(Type type, string name)
    {
        const BindingFlags Usual = BindingFlags.Instance | BindingFlags.Public;
        if (type.GetProperty(name, Usual) is { GetMethod.IsPublic: true } property) return property;
        return type.GetField(name, Usual);
    }
}
