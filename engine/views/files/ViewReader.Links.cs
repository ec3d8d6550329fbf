/*
 * Resolves the events and references that attributes name, after the whole tree has been read.
 * Read first fills parents and then runs the actions in links, which call Bind for events and Lead
 * for references. Both search from the node that holds the attribute upwards, so the nearest match
 * wins. What is not found becomes a fault, and the other links are still tried.
 */
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>What leads from one part of a view to another is looked for when everything has been read.</summary>
internal sealed partial class ViewReader
{
    private readonly List<Action> links = [];
    /// <summary>
    /// Leads from child to parent. The topmost node has no entry, and that is what ends each search
    /// upwards.
    /// </summary>
    private readonly Dictionary<NodeTemplate, NodeTemplate> parents = [];

    /// <summary>Binds "Save", "Open(3)" or several of them, divided by semicolons.</summary>
    private void Bind(NodeTemplate node, PartRecord part, BoundField field, string text, Origin origin)
    {
        foreach (var call in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var bracket = call.IndexOf('(');
            var name = bracket < 0 ? call : call[..bracket];
            // "Open(3)" gives the name Open and the argument "3". "Save" gives null and "Save()"
            // an empty text, and both count as having no argument.
            var argument = bracket < 0 ? null : call[(bracket + 1)..].TrimEnd(')');
            if (FindMethod(node, name) is not { } target)
            {
                Fault(origin, $"nobody from here upwards has a public method {name}");
                continue;
            }
            var parameter = ClassOf(target.Part!).Method(name)!.GetParameters().FirstOrDefault()?.ParameterType;
            object? constant = null;
            if (string.IsNullOrEmpty(argument))
            {
                // Without a constant the event's own value is passed on, so the method's first
                // parameter must accept its type. A method without parameters fits every event.
                if (parameter is not null && !parameter.IsAssignableFrom(((ISignal)Fresh(part, field)).ValueType))
                    Fault(origin, $"{name} wants {Wanted(parameter)}, and the event has {((ISignal)Fresh(part, field)).ValueType.Name}");
            }
            else if (parameter is null || !library.Values.TryRead(argument, parameter, out constant))
            {
                Fault(origin, $"{name} takes no \"{argument}\"");
            }
            part.Set(new FieldRecord(field.Name, new CallRecord(target, name, constant)) { Origin = origin });
        }
    }

    /// <summary>
    /// The type of an event's value is read from a live signal, so the part's class needs a public
    /// constructor without parameters.
    /// </summary>
    private object Fresh(PartRecord part, BoundField field) => field.Get(Activator.CreateInstance(ClassOf(part).Type)!)!;

    private PartReference? FindMethod(NodeTemplate from, string name)
    {
        for (var node = from; node is not null; node = parents.GetValueOrDefault(node))
            if (node.Parts.Find(part => ClassOf(part).Method(name) is not null) is { } part) return new PartReference(node, part);
        return null;
    }

    /// <summary>One reference, or a list of them where the field holds several.</summary>
    private object? Lead(NodeTemplate from, Type type, string text, Origin origin)
    {
        if (type.IsAssignableTo(typeof(SceneObject))) return LeadToOne(from, type, text, origin);
        var names = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        // A name that is not found leaves null in its place: of three names with the second
        // unknown, three entries remain. ToList makes the search happen now, while faults are
        // still being gathered.
        return names.Select(name => LeadToOne(from, ItemOf(type)!, name, origin)).ToList();
    }

    private PartReference? LeadToOne(NodeTemplate from, Type type, string path, Origin origin)
    {
        if (FindAround(from, path) is not { } node)
        {
            Fault(origin, $"there is no node {path}");
            return null;
        }
        if (type.IsAssignableTo(typeof(Component)) && !node.Parts.Exists(part => ClassOf(part).Type.IsAssignableTo(type)))
        {
            Fault(origin, $"{path} is no {type.Name}");
            return null;
        }
        // The reference holds the node alone, even where a component is wanted; the check above
        // made sure that it has one.
        return new PartReference(node);
    }

    /// <summary>The nearest node of that name or label: below this one, else below the one above it, and so on.</summary>
    private NodeTemplate? FindAround(NodeTemplate from, string path)
    {
        if (path == ".") return from;
        // For "ok" asked from a row in a list, the row and what is below it come first, then the
        // list, then the node around the list with all its branches.
        for (var node = from; node is not null; node = parents.GetValueOrDefault(node))
            if ((IsCalled(node, path) ? node : FindBelow(node, path)) is { } found) return found;
        return null;
    }

    private static NodeTemplate? FindBelow(NodeTemplate node, string path)
    {
        foreach (var name in path.Split('/'))
        {
            // Skip(1) leaves out the node itself. In "bar/ok" each step takes the first match at
            // any depth, and does not go back to try a second "bar" if the first has no "ok".
            var found = node.Subtree().Skip(1).FirstOrDefault(below => IsCalled(below, name));
            if (found is null) return null;
            node = found;
        }
        return node;
    }

    private static bool IsCalled(NodeTemplate node, string name) =>
        node.Name == name
            || node.Parts.Exists(part => part.Class == "ElementObject" && part.Fields.Exists(field => field.Path == "label" && Equals(field.Value, name)));
}
