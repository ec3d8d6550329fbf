using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Opens the link of a text that is clicked, if it leads to a web page.</summary>
public sealed class LinkClickHandler : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (Node.Get<Label>()?.LinkAt(e.Position) is { } address) Program.Current?.Desktop.OpenAddress(address);
    }

    protected override void OnCreated()
    {
        if (Node.Get<Label>() is { } label) label.CatchesPointer = true;
    }
}
