using Corvane3.Engine.Views;

namespace Corvane3.Edition;

/// <summary>Gives the class registry the listed classes, by full name or, where only one class has it, by the short one.</summary>
public sealed class ListedClasses : IClassSource
{
    private readonly Lazy<ILookup<string, ClassRow>> byShortName = new(() => ClassTables.All.Rows.ToLookup(row => row.Name));
    private readonly Dictionary<ClassRow, ListedClass> made = [];

    public PartClass? Find(string name) => Find(name, row => row.IsComponent);

    public PartClass? FindRecord(string name) => Find(name, row => row.IsRecord);

    private ListedClass? Find(string name, Func<ClassRow, bool> fits)
    {
        var namesakes = byShortName.Value[name].Where(fits).ToList();
        if ((ClassTables.All.Find(name) ?? (namesakes is [var only] ? only : null)) is not { IsConcrete: true } row || !fits(row)) return null;
        if (!made.TryGetValue(row, out var known)) made.Add(row, known = new ListedClass(ClassTables.TypeOf(row)));
        return known;
    }
}
