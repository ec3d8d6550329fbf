using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Space;

/// <summary>Something that is seen in space. Cameras collect it whenever anything in the tree looks different.</summary>
public abstract class SpaceRenderer : SpaceComponent
{
    private int changes;
    private string sortingLayer = "";
    private int sortingOrder;

    /// <summary>The layer that puts transparent things before or behind others, however near they are; see <see cref="SortingLayers"/>.</summary>
    public string SortingLayer { get => sortingLayer; set => Change(ref sortingLayer, value); }

    /// <summary>Decides within the layer.</summary>
    public int SortingOrder { get => sortingOrder; set => Change(ref sortingOrder, value); }

    /// <summary>How often <see cref="SetDirty"/> was called.</summary>
    protected int Changes => changes;

    /// <summary>Another number whenever this looks different.</summary>
    protected internal virtual int Look => HashCode.Combine(Transform.Version, changes, Node.Layer);

    /// <summary>The look that a camera met last, and since which frame it has met it.</summary>
    internal (int Look, long Since) Met;

    /// <summary>Tells a camera what is to be seen.</summary>
    protected internal abstract void Collect(SpacePicture picture);

    public override void SetDirty()
    {
        changes++;
        base.SetDirty();
    }

    protected override void OnEnabled()
    {
        Node.Tree!.Space.Renderers.Add(this);
        SetDirty();
    }

    protected override void OnDisabled()
    {
        Node.Tree?.Space.Renderers.Remove(this);
        Node.Tree?.Repaint();
    }
}
