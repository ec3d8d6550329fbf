using Corvane3.Engine.Scene;
using Corvane3.UI;
using LumoSystem.ElementSystem;

namespace Corvane3.Tests.Client.Ui;

/// <summary>A side panel with nothing in it.</summary>
internal sealed class TestPanel : SidePanel
{
    public static TestPanel Open(TestGame game)
    {
        var node = Node.Flat("panel");
        var window = new Node("Window", node) { Label = LABEL_RT_WINDOW };
        node.Add<ElementObjectManager>().serializedElements = [window.Get<ElementObject>()!];
        var panel = node.Add<TestPanel>();
        node.SetParent(game.Ui.SidePanels);
        panel.Show();
        return panel;
    }
}
