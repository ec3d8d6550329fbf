namespace Corvane3.Engine.Views;

/// <summary>
/// A subtree of the scene as data, to be built as often as it is needed. View files are one source of templates, asset
/// packs are another; nothing behind this knows where a template came from.
/// </summary>
public sealed class NodeTemplate(string name, Origin origin = default)
{
    public string Name { get; set; } = name;

    public Origin Origin { get; } = origin;

    /// <summary>The addresses of the view files whose root this node is, the innermost first. A name pattern stands as it is written.</summary>
    public List<string> Views { get; } = [];

    /// <summary>The node has a rectangle. Below a node with one it has one anyway.</summary>
    public bool IsFlat { get; set; } = true;

    /// <summary>Fields of the node itself, such as Active and Layer.</summary>
    public PartRecord Own { get; } = new("Node", origin);

    /// <summary>Fields of the node's place or rectangle.</summary>
    public PartRecord Transform { get; } = new("Transform", origin);

    /// <summary>The components, in order.</summary>
    public List<PartRecord> Parts { get; } = [];

    public List<NodeTemplate> Children { get; } = [];

    /// <summary>What was made ready for building. Whoever changes a template after its first use makes a new one.</summary>
    internal BuildPlan? Plan { get; set; }

    /// <summary>This template and all below it, in tree order.</summary>
    public IEnumerable<NodeTemplate> Subtree()
    {
        yield return this;
        foreach (var child in Children)
            foreach (var node in child.Subtree())
                yield return node;
    }

    public override string ToString() => Name;
}
