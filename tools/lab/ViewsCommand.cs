using Corvane3.Engine.Views;

namespace Corvane3.Tools.Lab;

/// <summary>Checks every view file against the classes that it names and the translation table, and the client against the labels that views have.</summary>
public sealed class ViewsCommand : ILabCommand
{
    public string Name => "views";

    public string Help => "checks every view, that its texts have their Chinese, and that the labels which the client asks for exist";

    public int Run(LabArguments arguments)
    {
        var views = LabViews.Open();
        var faults = new SortedSet<string>(StringComparer.Ordinal);
        var count = 0;
        foreach (var address in views.Addresses)
        {
            count++;
            foreach (var fault in FaultsOf(views, address)) faults.Add(LabViews.PathOf(fault));
        }
        faults.UnionWith(AskedLabels.Missing());
        foreach (var fault in faults) Console.Error.WriteLine(fault);
        Console.WriteLine($"{count} views, {faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }

    private static IEnumerable<string> FaultsOf(ViewLibrary views, string address)
    {
        try
        {
            // A file whose name holds a pattern is tried with the pattern itself as the value.
            var tried = address.Replace("{", "").Replace("}", "");
            views.Builder.Check(views.Template(tried));
            return UntranslatedTexts.In(views, tried);
        }
        catch (ViewException problem)
        {
            return problem.Message.Split('\n');
        }
    }
}
