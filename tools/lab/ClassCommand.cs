/*
 * Looks up a script class in the tables and prints its record to the console. Run gathers the rows
 * that match the given word and refuses a word that matches none, and Print then writes one
 * section after another for each row. Some sections come from the row itself, others from asking
 * the tables about its type, so both are handed on.
 */
using Corvane3.Edition;

namespace Corvane3.Tools.Lab;

/// <summary>Shows what the tables know of a script class of the edition.</summary>
public sealed class ClassCommand : ILabCommand
{
    public string Name => "class";

    public string Help => "NAME  prints the record of an edition class, by its short or its full name";

    public int Run(LabArguments arguments)
    {
        var (name, tables) = (arguments.Word(0), ClassTables.All);
        // A short name can belong to several rows, and each is printed. The row that Find returns
        // is added to those, so a full name works as well.
        var rows = tables.Rows.FindAll(row => row.Name == name || row == tables.Find(name));
        if (rows.Count == 0) throw new LabUsageException($"no table lists a class {name}");
        foreach (var row in rows) Print(row, tables);
        return 0;
    }

    private static void Print(ClassRow row, ClassTables tables)
    {
        var type = ClassTables.TypeOf(row);
        Console.WriteLine($"{row.FullName} in {ClassRow.Assembly}: {string.Join(", ", [row.Kind.ToString(), .. row.Modifiers])}");
        Section("bases", tables.Lineage(type).Skip(1));
        Section("interfaces", row.Interfaces);
        Section("stored", tables.StoredFields(type).Select(field => $"{field.Name} {field.Type}"));
        Section("run time", row.Fields.Where(field => !field.IsStored).Select(field => $"{field.Name} {field.Type}"));
        Section("constants", row.Constants.Select(constant => $"{constant.Key} = {constant.Value}"));
        Section("members", row.Members.Select(member => $"{member.Key} = {member.Value}"));
        if (row.UnnamedMembers > 0) Console.WriteLine($"  {row.UnnamedMembers} members without a known name");
        Section("operations", row.Operations.Select(operation => operation.Kind == OperationKind.Op ? $"{operation}" : $"{operation}  ({operation.Kind})"));
        Section("nested", tables.Rows.Where(inner => inner.Outer == row).Select(inner => inner.Name));
    }

    private static void Section(string title, IEnumerable<object> lines)
    {
        // The title stands only before the first line, padded to 12 columns, and later lines get
        // blanks there. A section without lines prints nothing, not even its title.
        foreach (var (index, line) in lines.Index()) Console.WriteLine($"  {(index == 0 ? title : ""),-12}{line}");
    }
}
