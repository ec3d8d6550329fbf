using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A row of a long list that is no selectable control.</summary>
public class SuperScrollViewItem : Component
{
    /// <summary>The number of the row that it shows.</summary>
    public int id { get; set; }

    [NotCopied]
    public SuperScrollView? handler { get; set; }

    [Contract] public virtual void Refresh()
    {
    }

    public virtual void OnClick()
    {
    }

    protected override void OnFirstFrame() => Node.Get<Button>()?.Clicked.Add(_ => OnClick());
}
