using System.Numerics;

namespace Oxbrill;

/// <summary>A node of an imported scene tree. Names are compared exactly.</summary>
public sealed class ImportedFrame(int childrenCapacity = 0)
{
    private readonly List<ImportedFrame> children = new(childrenCapacity);

    public string Name { get; set; } = "";
    public Vector3 LocalRotation { get; set; }
    public Vector3 LocalPosition { get; set; }
    public Vector3 LocalScale { get; set; }
    public ImportedFrame? Parent { get; private set; }

    public int Count => children.Count;
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    public ImportedFrame this[int index] => children[index];

    public void AddChild(ImportedFrame frame)
    {
        children.Add(frame);
        frame.Parent?.Remove(frame);
        frame.Parent = this;
    }

    /// <summary>Removes a child frame, which keeps its <see cref="Parent"/>.</summary>
    public void Remove(ImportedFrame frame) => children.Remove(frame);

    /// <summary>Every frame of that name in this subtree, parents before their children.</summary>
    public IEnumerable<ImportedFrame> FindChilds(string name)
    {
        if (Name == name) yield return this;
        foreach (var found in children.SelectMany(child => child.FindChilds(name))) yield return found;
    }

    public ImportedFrame? FindFrame(string name) => FindChilds(name).FirstOrDefault();

    public ImportedFrame? FindChild(string name, bool recursive) =>
        recursive ? children.SelectMany(child => child.FindChilds(name)).FirstOrDefault() : children.Find(child => child.Name == name);

    /// <summary>The first frame whose path ends with this text.</summary>
    public ImportedFrame? FindFrameByPath(string path) =>
        FindChilds(path[(path.LastIndexOf('/') + 1)..]).FirstOrDefault(frame => frame.Path.EndsWith(path, StringComparison.Ordinal));

    public ImportedFrame? FindRelativeFrameWithPath(string path)
    {
        var parts = path.Split('/', 2);
        return children.Where(child => child.Name == parts[0])
            .Select(child => parts is [_, var rest] ? child.FindRelativeFrameWithPath(rest) : child)
            .FirstOrDefault(found => found != null);
    }
}
