using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>All that one player moves below its node. Every property is found once, when the first clip names it.</summary>
internal sealed class AnimatedProperties
{
    private readonly List<AnimatedProperty> properties = [];
    private readonly Dictionary<(SceneObject Owner, string Name), int> numbers = [];
    private readonly Dictionary<(Node Root, MotionClip Clip), BoundCurve[]> bound = [];

    public int Count => properties.Count;

    public AnimatedProperty this[int number] => properties[number];

    /// <summary>What a clip moves below a node. A curve that finds nothing is passed over, with one line in the log.</summary>
    public BoundCurve[] Bind(MotionClip clip, Node root)
    {
        if (bound.TryGetValue((root, clip), out var known)) return known;
        var curves = new List<BoundCurve>();
        foreach (var curve in clip.Curves)
        {
            if (Find(root, curve) is { } found) curves.Add(found);
            else if (clip.Reported.Add($"{curve.Path} {curve.Part} {curve.Property}"))
                Log.Warn($"The clip {clip.Name} moves {curve.Part} {curve.Property} of \"{curve.Path}\", which {root.Path} does not have.");
        }
        return bound[(root, clip)] = [.. curves];
    }

    /// <summary>Sets the values of a clip at a time.</summary>
    public void Set(BoundCurve[] curves, double time)
    {
        foreach (var (curve, property, mask) in curves) properties[property].Set(mask, new Vector4(curve.At((float)time)));
    }

    public void Write()
    {
        foreach (var property in properties) property.Write();
    }

    /// <summary>Puts back all that was moved and forgets it, since what is there may be another by the next time.</summary>
    public void Restore()
    {
        foreach (var property in properties) property.Restore();
        properties.Clear();
        numbers.Clear();
        bound.Clear();
    }

    private BoundCurve? Find(Node root, MotionCurve curve)
    {
        var node = curve.Path.Length == 0 ? root : root.FindPath(curve.Path);
        if (node is null || OwnerOf(node, curve.Part) is not { } owner) return null;
        if (PropertyPath.Find(owner.GetType(), curve.Property) is not { } path) return null;
        if (!numbers.TryGetValue((owner, path.Name), out var number))
        {
            numbers[(owner, path.Name)] = number = properties.Count;
            properties.Add(path.On(owner));
            properties[number].Begin();
        }
        return new BoundCurve(curve.Curve, number, path.Mask);
    }

    private static SceneObject? OwnerOf(Node node, string part)
    {
        if (part is "" or "Transform" or "RectTransform") return node.Transform;
        if (part == "Node") return node;
        foreach (var component in node.Components)
            for (var type = component.GetType(); type is not null && type != typeof(Component); type = type.BaseType)
                if (type.Name == part) return component;
        return null;
    }
}
