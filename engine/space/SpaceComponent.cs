using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Space;

/// <summary>A component whose values decide what cameras see.</summary>
public abstract class SpaceComponent : Component
{
    /// <summary>Says that something looks different from now on.</summary>
    public virtual void SetDirty() => Node?.Tree?.Repaint();

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        SetDirty();
    }
}
