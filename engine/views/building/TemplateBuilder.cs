using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>Builds nodes from templates: objects are made, their fields are bound, and only then are they activated.</summary>
public sealed class TemplateBuilder(ClassRegistry classes, TextValues values, ViewTexts texts)
{
    private readonly HashSet<string> reported = [];

    /// <summary>Raised before the new nodes are activated. They have the same order as the template's.</summary>
    public event Action<NodeTemplate, Node>? Built;

    /// <summary>
    /// Builds a template below the given parent, or outside of every tree. Unknown names in a foreign pack are left out with one line in the log.
    /// </summary>
    public Node Build(NodeTemplate template, Node? parent = null, bool isForeign = false)
    {
        var plan = template.Plan ??= new Planner(classes, values, reported, isForeign).Plan(template);
        var node = plan.Build(texts);
        Built?.Invoke(template, node);
        if (plan.HasMobileValues && parent?.Tree is { HasMobileLayout: true })
            foreach (var kept in node.GetInChildren<ViewValues>(inactive: true)) kept.MobileOverride();
        if (parent is not null) node.SetParent(parent);
        return node;
    }

    /// <summary>Looks up all that the template names, as the first building would.</summary>
    public void Check(NodeTemplate template) => template.Plan ??= new Planner(classes, values, reported, isForeign: false).Plan(template);
}
