using System.Numerics;
using System.Text.RegularExpressions;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Pages;
using LumoSystem.ElementSystem;

namespace Corvane3.Tools.Lab;

/// <summary>Finds what a flow names on the screen: by label path, by the name of a node, or by the text that is read there.</summary>
internal sealed partial class FlowFinder(SceneTree tree)
{
    private const string CardPrefix = "card ";

    /// <summary>Whether this text can be read on the screen.</summary>
    public bool Sees(string text) => Labels().Any(label => Shown(label).Contains(text, StringComparison.Ordinal));

    /// <summary>A pixel at which the pointer meets the thing, or null and the reason. "640,360" names a pixel itself.</summary>
    public Vector2? PixelOf(string name, out string problem)
    {
        problem = $"there is no {name} to be seen";
        if (name.Split(',') is [var left, var up] && int.TryParse(left, out var x) && int.TryParse(up, out var y)) return new Vector2(x, y);
        if (name.StartsWith(CardPrefix, StringComparison.Ordinal)) return PixelOfCard(name[CardPrefix.Length..]);
        var candidates = Candidates(name);
        if (candidates.Count == 0) return null;
        foreach (var candidate in candidates)
            if (Middle(candidate) is { } pixel && (Meets(candidate, pixel) || IsWrittenOnTable(candidate, name, pixel))) return pixel;
        var inTheWay = Middle(candidates[0]) is { } middle ? tree.Events.NodesAt(middle).FirstOrDefault() : null;
        problem = inTheWay is null ? $"{name} is out of sight" : $"{name} is behind {inTheWay.Path}";
        return null;
    }

    public bool IsSelected(string name) =>
        tree.Events.Focus.Selected is { } selected && Candidates(name).Any(node => node.IsInside(selected) || selected.IsInside(node));

    /// <summary>Finds a card on the table of a duel, on the near side first.</summary>
    private Vector2? PixelOfCard(string name)
    {
        var session = Program.instance.kelcore.Session;
        var eyes = new TableFinder(tree);
        return session.Cards.Where(card => card.data.Name == name).OrderBy(card => card.p.controller)
            .Select(card => eyes.PixelOf(session.Table.ViewOf(card))).FirstOrDefault(pixel => pixel is not null);
    }

    /// <summary>What is called exactly so; only where there is no such thing, the texts in which the words stand.</summary>
    private List<Node> Candidates(string name)
    {
        var exact = Exactly(name).Distinct().ToList();
        return exact.Count > 0 ? exact : [.. Labels().Where(label => Shown(label).Contains(name, StringComparison.Ordinal)).Select(label => label.Node)];
    }

    private IEnumerable<Node> Exactly(string name)
    {
        foreach (var scope in tree.Root.GetInChildren<ElementObjectManager>())
            if (scope.GetNestedElement(name) is { ActiveInTree: true, Rect: not null } labeled) yield return labeled;
        foreach (var node in tree.Root.Subtree())
            if (node.Name == name && node is { ActiveInTree: true, Rect: not null }) yield return node;
        foreach (var label in Labels())
            if (Shown(label) == name) yield return label.Node;
    }

    /// <summary>The page of a hidden screen stays in the tree, transparent.</summary>
    private IEnumerable<Label> Labels() => tree.Root.GetInChildren<Label>().Where(label => label.IsActive).Except(
        tree.Root.GetInChildren<PageRenderer>().Where(page => !page.IsShown).SelectMany(page => page.Node.GetInChildren<Label>()));

    /// <summary>True if the pointer meets the thing itself or a part of it; or, where the thing lets it through, what carries it.</summary>
    private bool Meets(Node node, Vector2 pixel) =>
        tree.Events.NodesAt(pixel).FirstOrDefault() is { } top && (top.IsInside(node) || node.IsInside(top));

    /// <summary>True for a text on a thing in space, with nothing flat in front of it.</summary>
    private bool IsWrittenOnTable(Node node, string text, Vector2 pixel) =>
        node.Get<Label>() is { } label && Shown(label).Contains(text, StringComparison.Ordinal)
        && node.GetInParents<Canvas>() is { IsInSpace: true } && tree.Events.NodesAt(pixel).Count == 0;

    private static Vector2? Middle(Node node) => node.Rect!.ToScreen(node.Rect.Area.Center);

    private static string Shown(Label label) => label.IsPlain ? label.Text : Markup().Replace(label.Text, "");

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Markup();
}
