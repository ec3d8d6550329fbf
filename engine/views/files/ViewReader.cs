using System.Xml.Linq;

namespace Corvane3.Engine.Views;

/// <summary>
/// Turns one view file, with the pieces it uses, into a template. Elements in small letters are nodes, those with a capital
/// are components. It notes every fault with file and line, and goes on to find the others.
/// </summary>
internal sealed partial class ViewReader(ViewLibrary library)
{
    /// <summary>
    /// Ends the recursion when a piece uses itself. The first file has depth 0 and each piece one
    /// more, so pieces are refused once the file that asks for them is deeper than 40.
    /// </summary>
    private const int MaxFilesInside = 40;

    /// <summary>Attributes that say how the tree is built, and not what its nodes are like.</summary>
    private static readonly HashSet<string> StructureWords = ["if", "class", "scope", "slot", "order"];

    private readonly List<string> faults = [];
    private readonly HashSet<string> files = [];
    private readonly Dictionary<NodeTemplate, TransformAttributes> places = [];
    /// <summary>
    /// Leads from the topmost node of a piece to the node inside it that takes the children given
    /// from outside.
    /// </summary>
    private readonly Dictionary<NodeTemplate, NodeTemplate> slots = [];

    public IReadOnlyList<string> Faults => faults;

    /// <summary>All files that had a part in it.</summary>
    public IReadOnlySet<string> Files => files;

    public NodeTemplate Read(ViewFile file)
    {
        var root = ReadFile(file, [], new ViewScope(file, library.Theme, 0));
        // Parents must be complete before the first link runs, since the searches climb through
        // them.
        foreach (var node in root.Subtree())
            foreach (var child in node.Children) parents[child] = node;
        foreach (var link in links) link();
        foreach (var (node, words) in places) Try(node.Origin, () => words.WriteTo(node));
        return root;
    }

    private NodeTemplate ReadFile(ViewFile file, Dictionary<string, string> given, ViewScope scope)
    {
        files.Add(file.Path);
        foreach (var element in file.Root.Elements("param"))
        {
            var name = element.Attribute("name")?.Value ?? "";
            // A given value wins, even an empty one; then comes "is", then what the address gave,
            // and else an empty text, so that "{name}" does not fail. The order in the file
            // counts, as an "is" may use the parameters above it.
            if (given.TryGetValue(name, out var value)) scope.Values[name] = value;
            else if (element.Attribute("is") is { } usual) scope.Values[name] = Fill(usual, scope);
            else if (!scope.Values.ContainsKey(name)) scope.Values[name] = "";
        }
        var root = ReadNode(file.Root, scope);
        // A node that is still called "Node" counts as unnamed and takes the end of the address:
        // "rooms/list" gives "list".
        if (root.Name == "Node") root.Name = file.Address.Split('/')[^1];
        root.Views.Add(file.ListedAddress);
        CloseLabels(root, scope);
        // Set only now, so the file's own children went to the node itself, and those from outside
        // go to the slot. Without a slot here, one from a piece that made this topmost node stays
        // valid.
        if (scope.Slot is { } slot) slots[root] = slot;
        return root;
    }

    private NodeTemplate ReadNode(XElement element, ViewScope scope)
    {
        var kind = element.Name.LocalName;
        // ReadPiece notes here the attributes it has used up, so that FillNode does not look for
        // fields of those names.
        var used = new HashSet<string>();
        var node = kind == "node" ? new NodeTemplate("Node", scope.File.OriginOf(element)) : ReadPiece(element, scope, used);
        FillNode(node, element, scope, used);
        return node;
    }

    /// <summary>What stands in another file. Its parameters are taken from the attributes; all others are left for its topmost node.</summary>
    private NodeTemplate ReadPiece(XElement element, ViewScope scope, HashSet<string> used)
    {
        var kind = element.Name.LocalName;
        var makers = ViewTable.MakersOf(element);
        var address = kind == "include" ? Fill(element.Attribute("view"), scope) : (makers ?? ViewLibrary.Pieces) + kind;
        if (kind == "include") used.Add("view");
        if (makers is not null) used.Add(ViewTable.Names);
        if (scope.Depth > MaxFilesInside || library.Find(address) is not { } file)
        {
            Fault(scope.File.OriginOf(element), scope.Depth > MaxFilesInside ? $"{address} is used within itself" : $"there is no view {address}");
            // An empty node takes the place of the piece, so that faults in its attributes and
            // children are found too.
            return new NodeTemplate(kind, scope.File.OriginOf(element));
        }
        var given = new Dictionary<string, string>();
        foreach (var parameter in file.Root.Elements("param"))
        {
            if (parameter.Attribute("name")?.Value is not { } name || element.Attribute(name) is not { } attribute) continue;
            // Filled with the values of the file that uses the piece. The piece has a scope of its
            // own and sees nothing else of them.
            given[name] = Fill(attribute, scope);
            used.Add(name);
        }
        return ReadFile(file, given, new ViewScope(file, library.Theme, scope.Depth + 1));
    }

    /// <summary>Puts on a node what an element says: components first, since its attributes may be theirs.</summary>
    private void FillNode(NodeTemplate node, XElement element, ViewScope scope, HashSet<string> used)
    {
        if (element.Attribute("slot") is not null) scope.Slot = node;
        // Only what is inside gets the new labels. The node's own attributes are applied with the
        // outer scope, so its own label belongs to the manager further out.
        var inner = element.Attribute("scope") is null ? scope : scope.WithOwnLabels();
        foreach (var name in Fill(element.Attribute("class"), scope).Split(' ', StringSplitOptions.RemoveEmptyEntries))
            PartOf(node, name, scope.File.OriginOf(element));
        foreach (var part in element.Elements().Where(IsPart)) ReadPart(node, part, inner);
        // Sorting is stable and puts false before true, so plain attributes come before mobile
        // ones and otherwise keep their order.
        foreach (var attribute in element.Attributes()
            .Where(attribute => !used.Contains(attribute.Name.LocalName) && !StructureWords.Contains(attribute.Name.LocalName)).OrderBy(IsForMobile))
            Apply(node, attribute, scope);
        foreach (var child in element.Elements().Where(child => !IsPart(child))) ReadChild(node, child, inner);
        if (inner == scope) return;
        CloseLabels(node, inner);
        // A slot found inside still counts for the file, unless the outer scope already has one.
        scope.Slot ??= inner.Slot;
    }

    private void ReadChild(NodeTemplate node, XElement element, ViewScope scope)
    {
        switch (element.Name.LocalName)
        {
            case "param":
                break;
            case "repeat":
                Repeat(node, element, scope);
                break;
            case "set":
                var path = Fill(element.Attribute("of"), scope);
                // Changes a node that already stands below this one, mostly from a piece, so it
                // finds only what was read before it.
                if (FindBelow(node, path) is { } part) FillNode(part, element, scope, ["of"]);
                else Fault(scope.File.OriginOf(element), $"{node.Name} has no part {path}");
                break;
            default:
                // In a repeat, if="{n}" leaves out the round where n is 0. A condition that could
                // not be filled is empty and leaves the node out as well.
                if (element.Attribute("if") is { } condition && Fill(condition, scope) is "" or "false" or "0") break;
                var siblings = slots.GetValueOrDefault(node, node).Children;
                var order = int.TryParse(Fill(element.Attribute("order"), scope), out var wanted) ? wanted : siblings.Count;
                // Without an order the node goes last. With three siblings, order 0 puts it first,
                // and 99 is cut to 3, the end.
                siblings.Insert(Math.Clamp(order, 0, siblings.Count), ReadNode(element, scope));
                break;
        }
    }

    /// <summary>Reads the content once for each number of "1..8", or for each word of "Monster, Spell".</summary>
    private void Repeat(NodeTemplate node, XElement element, ViewScope scope)
    {
        var (name, range) = (Fill(element.Attribute("for"), scope), Fill(element.Attribute("in"), scope));
        if (name.Length == 0 || range.Length == 0) Fault(scope.File.OriginOf(element), "a repeat says what it is \"for\" and what is \"in\" it");
        // There is no node around the rounds: "1..2" over a and b adds a, b, a, b straight to this
        // node.
        foreach (var value in Rounds(range))
            foreach (var child in element.Elements()) ReadChild(node, child, scope.With(name, value));
    }

    private static IEnumerable<string> Rounds(string range)
    {
        var ends = range.Split("..");
        if (ends.Length == 2 && int.TryParse(ends[0], out var first) && int.TryParse(ends[1], out var last))
            return Enumerable.Range(first, Math.Max(0, last - first + 1)).Select(number => number.ToString());
        return range.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
    }

    private void ReadPart(NodeTemplate node, XElement element, ViewScope scope)
    {
        // An element with an id always makes a new component, while others add to the one that is
        // there.
        var part = PartOf(node, element.Name.LocalName, scope.File.OriginOf(element), another: element.Attribute("id") is not null);
        foreach (var attribute in element.Attributes().OrderBy(IsForMobile)) SetField(node, part, attribute, scope);
        if (element.HasElements && library.Classes.Find(part.Class) is { } known) ReadRecords(part, known, element, scope);
    }

    /// <summary>The node's component of this class; a new one if there is none, or if there may be several.</summary>
    private PartRecord PartOf(NodeTemplate node, string name, Origin origin, bool another = false)
    {
        if (!another && node.Parts.Find(part => part.Class == name) is { } known) return known;
        var part = new PartRecord(name, origin);
        if (library.Classes.Find(name) is null) Fault(origin, $"there is no class {name}");
        // Added even if its class is unknown, so that the next search by name finds it and does
        // not report it again.
        node.Parts.Add(part);
        return part;
    }

    private void CloseLabels(NodeTemplate root, ViewScope scope)
    {
        if (scope.Labeled.Count == 0) return;
        // A component derived from the manager class will do as well; a plain one is added only
        // where there is none.
        var manager =
            root.Parts.Find(part => library.Classes.Find(part.Class)?.Type.IsAssignableTo(typeof(LumoSystem.ElementSystem.ElementObjectManager)) == true)
            ?? PartOf(root, "ElementObjectManager", root.Origin);
        var labeled = scope.Labeled.Select(node => new PartReference(node, PartOf(node, "ElementObject", node.Origin)));
        manager.Set("serializedElements", labeled.ToList());
    }

    private static bool IsPart(XElement element) => char.IsUpper(element.Name.LocalName[0]);

    private static bool IsForMobile(XAttribute attribute) => attribute.Name.LocalName.EndsWith(Mobile, StringComparison.Ordinal);

    /// <summary>
    /// A missing attribute and one that fails both give an empty text, which most callers take as
    /// nothing said.
    /// </summary>
    private string Fill(XAttribute? attribute, ViewScope scope)
    {
        if (attribute is null) return "";
        try
        {
            return scope.Fill(attribute.Value);
        }
        catch (FormatException problem)
        {
            Fault(scope.File.OriginOf(attribute), problem.Message);
            return "";
        }
    }

    private void Try(Origin origin, Action work)
    {
        try
        {
            work();
        }
        catch (FormatException problem)
        {
            Fault(origin, problem.Message);
        }
    }

    private void Fault(Origin origin, string problem)
    {
        var line = $"{origin}: {problem}";
        // The same fault can turn up more than once, as in each round of a repeat or when Apply
        // and SetField both fill one attribute. It is kept once.
        if (!faults.Contains(line)) faults.Add(line);
    }
}
