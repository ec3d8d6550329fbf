using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;

namespace Corvane3.Tools.Lab;

/// <summary>Keeps the list of views that a flow has not shown yet: all of content/views, and all that a screen names.</summary>
public sealed class ViewCoverage
{
    private readonly SortedSet<string> missing = new(StringComparer.Ordinal);
    private readonly HashSet<string> known = [];

    public void Track(ViewLibrary library)
    {
        known.UnionWith(library.Addresses);
        missing.UnionWith(known);
        library.Builder.Built += Mark;
    }

    /// <summary>Takes out single views, and folders that are written with a slash at the end.</summary>
    public void Skip(IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            var meant = known.Where(address => name.EndsWith('/') ? address.StartsWith(name, StringComparison.Ordinal) : address == name).ToList();
            if (meant.Count == 0) throw new FlowException($"there is no view {name}");
            missing.ExceptWith(meant);
        }
    }

    public void MarkShown(string address) => missing.Remove(address);

    public void Check()
    {
        var named = Program.Current?.servants.SelectMany(screen => new[] { screen.Label_UI, screen.Label_ClassicUI }).OfType<string>() ?? [];
        missing.UnionWith(named.Select(address => Path.ChangeExtension(address, null)).Except(known));
        if (missing.Count > 0) throw new FlowException($"never shown: {string.Join(", ", missing)}");
    }

    private void Mark(NodeTemplate template, Node root)
    {
        foreach (var (source, node) in template.Subtree().Zip(root.Subtree()).ToList())
            foreach (var address in source.Views.Where(missing.Contains))
                node.Add(new ViewMark { Address = address, Coverage = this });
    }
}
