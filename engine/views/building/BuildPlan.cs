using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>A template with its classes and fields looked up, so that building it only makes objects and sets values.</summary>
internal sealed class BuildPlan
{
    public List<NodeStep> Nodes { get; } = [];

    public List<PartStep> Parts { get; } = [];

    public List<FieldStep> Fields { get; } = [];

    /// <summary>What has to be remembered, by node.</summary>
    public Dictionary<int, List<FieldStep>> Kept { get; } = [];

    public bool HasMobileValues { get; set; }

    /// <summary>The subtree outside of every tree: complete, and not yet awake.</summary>
    public Node Build(ViewTexts texts)
    {
        var made = new SceneObject[Nodes.Count + Parts.Count];
        for (var i = 0; i < Nodes.Count; i++) made[i] = Make(Nodes[i], made);
        for (var i = 0; i < Parts.Count; i++) made[Nodes.Count + i] = Make(Parts[i], made);
        foreach (var field in Fields) field.Run(made);
        foreach (var (node, fields) in Kept) Keep((Node)made[node], fields, made, texts);
        return (Node)made[0];
    }

    private static Node Make(NodeStep step, SceneObject[] made)
    {
        var node = new Node(step.Name, step.Parent < 0 ? null : (Node)made[step.Parent]);
        if (step.IsFlat) node.BecomeFlat();
        return node;
    }

    private static Component Make(PartStep step, SceneObject[] made)
    {
        var node = (Node)made[step.Node];
        if (step.Class is { } known) return known.AddTo(node);
        var unknown = new UnknownPart { Record = step.Record };
        node.Add(unknown);
        return unknown;
    }

    private static void Keep(Node node, List<FieldStep> fields, SceneObject[] made, ViewTexts texts)
    {
        var values = new ViewValues { Texts = texts };
        foreach (var field in fields)
        {
            var value = field.Keep(made);
            value.Write(mobile: false, texts);
            values.Values.Add(value);
        }
        node.Add(values);
    }

    internal readonly record struct NodeStep(int Parent, string Name, bool IsFlat);

    internal readonly record struct PartStep(int Node, PartClass? Class, PartRecord Record);
}
