using Corvane3.Engine.Scene;

namespace Corvane3.Edition;

/// <summary>What the operations of every listed class do: nothing.</summary>
public static class StubRule
{
    /// <summary>Empties the out-parameters and gives the empty value of the result, or null where the tables name none.</summary>
    /// <exception cref="MissingMethodException">The operation is an entry of a native library.</exception>
    public static object? Call(FoundType type, Node? node, string name, object?[] arguments)
    {
        var tables = ClassTables.All;
        var found = (from owner in tables.Ancestry(type)
                     from row in owner.Row?.Operations ?? []
                     where row.Name == name && (row.Parameters ?? (object?)row.Result) is not null
                     select (owner, row)).FirstOrDefault();
        if (found is not ({ } declarer, { } operation)) return null;

        var parameters = operation.Parameters?.Select(parameter => tables.Resolve(parameter, declarer)).ToList() ?? [];
        var result = operation.Result is null ? null : tables.Resolve(operation.Result, declarer);
        if (operation.Kind == OperationKind.Native)
        {
            var signature = $"{RuntimeName(result)} {declarer.Row!.FullName}::{name}({string.Join(',', parameters.Select(RuntimeName))})";
            throw new MissingMethodException($"The method '{signature}' has no implementation.");
        }
        for (var i = 0; i < Math.Min(parameters.Count, arguments.Length); i++)
            if (parameters[i].Word == "out") arguments[i] = Empty(parameters[i].Arguments[0]);
        return result?.Word switch { null => null, "own-object" => node, "own-transform" => node?.Transform, _ => Empty(result) };
    }

    /// <summary>Returns the empty value of a type: zero for numbers and structures, null for all else.</summary>
    public static object? Empty(FoundType type)
    {
        if (type.Row?.Kind is ClassKind.Struct or ClassKind.InlineStruct) return new InlineObject { Class = type };
        var holder = TypeWords.HolderOf(type);
        return holder.IsValueType ? Activator.CreateInstance(holder) : null;
    }

    /// <summary>The value of a field that nothing was stored in. Lists, events and inline records exist only in stored fields.</summary>
    /// <exception cref="MissingFieldException">The class has no such field.</exception>
    internal static object? Unset(FoundType type, string field)
    {
        var tables = ClassTables.All;
        if (tables.StoredFields(type).LastOrDefault(stored => stored.Name == field).Type is { } held) return Unset(held);
        foreach (var owner in tables.Lineage(type))
            if (owner.Row?.Fields.Find(row => row.Name == field) is { } found)
                return found.Type is null ? null : Empty(tables.Resolve(found.Type, owner));
        throw new MissingFieldException(type.Row!.FullName, field);
    }

    private static object? Unset(FoundType type)
    {
        var holder = TypeWords.HolderOf(type);
        if (holder == typeof(InlineObject)) return new InlineObject { Class = type };
        return holder.IsGenericType ? Activator.CreateInstance(holder) : Empty(type);
    }

    private static string RuntimeName(FoundType? type) => type switch
    {
        null => typeof(void).FullName!,
        { Row: { } row } => row.FullName,
        { Word: "array" } => RuntimeName(type.Arguments[0]) + "[]",
        { Word: "ref" or "out" } => RuntimeName(type.Arguments[0]) + "&",
        { Word: "file-handle" } => typeof(Microsoft.Win32.SafeHandles.SafeFileHandle).FullName!,
        _ => TypeWords.HolderOf(type).FullName!,
    };
}
