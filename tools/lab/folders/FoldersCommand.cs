namespace Corvane3.Tools.Lab.Folders;

/// <summary>Shows how the folders of a floor hang together, and what keeps two of them from being read alone.</summary>
public sealed class FoldersCommand : ILabCommand
{
    public string Name => "folders";

    public string Help => "FLOOR [FOLDER FOLDER]  prints which folders of a floor use each other, or all that the first uses of the second";

    public int Run(LabArguments arguments)
    {
        var floor = arguments.Word(0);
        foreach (var folder in arguments.Words.Skip(1).Prepend("")) LabUsageException.ThrowIfNoFolder(Path.Combine(Places.Root, floor, folder));
        var uses = FloorSource.Uses(floor);
        if (arguments.Words is [_, var from, var to])
        {
            foreach (var use in uses.Where(use => use.From == from && use.To == to)) Console.WriteLine($"{use.File}:{use.Line} {use.Name}");
            return 0;
        }

        var arrows = uses.ToLookup(use => (use.From, use.To));
        foreach (var folder in arrows.GroupBy(arrow => arrow.Key.From).OrderBy(folder => folder.Count()))
            Console.WriteLine($"{folder.Key} uses {string.Join(", ", folder.Select(arrow => $"`{arrow.Key.To}`").Order())}");
        foreach (var back in arrows.Where(arrow => IsThinner(arrow.Key.From, arrow.Key.To)).OrderBy(Names))
        {
            var (above, below) = (back.Key.To, back.Key.From);
            Console.WriteLine($"\n{above} uses {Names(arrows[(above, below)])} names of {below}, which uses {Names(back)} of {above}:");
            foreach (var name in back.GroupBy(use => use.Name).Take(12))
                Console.WriteLine($"  {name.Key} {name.Count()}x, as in {name.First().File}:{name.First().Line}");
        }
        foreach (var problem in FolderPlan.Of(floor)?.Problems(uses) ?? []) Console.WriteLine(problem);
        return 0;

        bool IsThinner(string from, string to) =>
            (Names(arrows[(from, to)]), from).CompareTo((Names(arrows[(to, from)]), to)) < 0 && arrows.Contains((to, from));
    }

    private static int Names(IEnumerable<FolderUse> uses) => uses.DistinctBy(use => use.Name).Count();
}
