/*
 * Decides what a clone gets for one value. Copy calls itself for items, keys and entries, and
 * owned records go through MemberPlan, so nested data is followed down to what is shared. The map
 * is handed along all the way, to turn references into the cloned subtree into their copies.
 */
using System.Collections;

namespace Corvane3.Engine.Scene;

/// <summary>Clones one value: shares it, remaps it into the cloned subtree, or deep-copies it.</summary>
internal static class ValueCopier
{
    /// <summary>False for types that are always shared or copied by value, whose values need no inspection.</summary>
    public static bool Matters(Type type) =>
        !type.IsValueType && type != typeof(string) &&
        (type.IsInterface || type == typeof(object) || type.IsAssignableTo(typeof(SceneObject)) || type.IsAssignableTo(typeof(IOwned)) ||
         type.IsAssignableTo(typeof(IList)) || type.IsAssignableTo(typeof(IDictionary)));

    /// <summary>
    /// The first case that fits wins. Arrays come before lists because they are lists of fixed
    /// size, which the list case turns down; null and everything else is shared.
    /// </summary>
    public static object? Copy(object? value, CloneMap map) => value switch
    {
        SceneObject part => map.Of(part),
        IOwned record => CopyRecord(record, map),
        Array array => CopyArray(array, map),
        IList { IsReadOnly: false, IsFixedSize: false } list => CopyList(list, map),
        IDictionary { IsReadOnly: false } dictionary => CopyDictionary(dictionary, map),
        _ => value,
    };

    private static object CopyRecord(IOwned record, CloneMap map)
    {
        // Needs a public constructor without parameters. What the plan does not cover stays as
        // that constructor left it.
        var copy = Activator.CreateInstance(record.GetType())!;
        MemberPlan.Of(record.GetType()).Copy(record, copy, map);
        return copy;
    }

    private static Array CopyArray(Array array, CloneMap map)
    {
        var copy = (Array)array.Clone();
        // The clone is shallow, which is enough for numbers or strings. Arrays of several
        // dimensions keep their elements shared.
        if (array.Rank != 1 || !Matters(array.GetType().GetElementType()!)) return copy;
        for (var i = 0; i < copy.Length; i++) copy.SetValue(Copy(array.GetValue(i), map), i);
        return copy;
    }

    private static IList CopyList(IList list, CloneMap map)
    {
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (var item in list) copy.Add(Copy(item, map));
        return copy;
    }

    private static IDictionary CopyDictionary(IDictionary dictionary, CloneMap map)
    {
        var copy = (IDictionary)Activator.CreateInstance(dictionary.GetType())!;
        // Keys are mapped too, so that entries kept by node are found under the copied nodes.
        foreach (DictionaryEntry entry in dictionary) copy.Add(Copy(entry.Key, map)!, Copy(entry.Value, map));
        return copy;
    }
}
