using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tests.Client.Ui;

/// <summary>A panel over the whole screen with nothing in it.</summary>
internal sealed class TestSheet : UIWidgetFullScreen
{
    public static TestSheet Open(TestGame game)
    {
        var node = Node.Flat("sheet");
        node.Add<CanvasGroup>();
        var sheet = node.Add<TestSheet>();
        node.SetParent(game.Ui.popup);
        sheet.Show();
        return sheet;
    }
}
