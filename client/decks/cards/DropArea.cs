using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Drop targets that appear while something is dragged.</summary>
public sealed class DropArea : Component, IFlat
{
    /// <summary>Shows the targets with these labels and hides the others.</summary>
    public void Show(IReadOnlyCollection<string> labels)
    {
        foreach (var target in Node.Children) target.Active = labels.Contains(target.Name);
    }

    public void Hide() => Show([]);
}
