namespace Corvane3.Engine.Scene;

/// <summary>Finds and destroys nodes of a subtree by exact name, including its root and inactive nodes.</summary>
public static class TransformExtensions
{
    [Contract] public static void DestroyAllChildren(this Node node)
    {
        foreach (var child in node.Children.ToArray()) child.Destroy();
    }

    /// <summary>The first in tree order.</summary>
    public static Node? GetChildByName(this Node parent, string childName) => parent.Name == childName ? parent : parent.Find(childName);

    public static List<Node> GetChildrenByName(this Node parent, string childrenName) =>
        [.. parent.Subtree().Where(node => node.Name == childrenName)];

    [Contract] public static void DestroyChildByName(this Node parent, string childName) => parent.GetChildByName(childName)?.Destroy();

    [Contract] public static void DestroyChildrenByName(this Node parent, string childrenName)
    {
        foreach (var node in parent.GetChildrenByName(childrenName)) node.Destroy();
    }
}
