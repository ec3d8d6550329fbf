using Corvane3.Engine.Elements;
using Corvane3.Loop;
using LumoSystem.UI;
using static LumoSystem.UI.ColorContainer;

namespace Corvane3.Tests.Engine.Elements;

public sealed class ColorContainerTests : IDisposable
{
    private readonly TestScene scene = new();

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData(SelectMode.Selected, StatusMode.Normal, true, "#FF8000FF")]
    [InlineData(SelectMode.Selected, StatusMode.Enter, true, "#CC6600FF")]
    [InlineData(SelectMode.Unselected, StatusMode.Normal, true, "#404040FF")] // the base counts twice
    [InlineData(SelectMode.Selected, StatusMode.Down, false, "#0000FFFF")] // the last layer takes the place of all others
    public void Layers_make_the_color_of_a_state(SelectMode select, StatusMode status, bool active, string expected)
    {
        var picture = TestScene.Seen(scene.Top, "part").Get<Picture>()!;
        var colors = picture.Node.Add<ColorContainerGraphic>();
        colors.baseColor = select == SelectMode.Unselected ? new Rgba(0.5f, 0.5f, 0.5f) : Rgba.White;
        colors.colorSelected = new Rgba(1, 0.5f, 0);
        colors.colorButtonEnter = new Rgba(0.8f, 0.8f, 0.8f);
        colors.colorButtonInactive = new Rgba(0, 0, 1);
        colors.colorModeButtonInactive = ColorMode.Override;
        colors.SetColor(select, status, active);
        Assert.Equal(expected, picture.Tint.ToString());
    }

    [Fact]
    public void Without_a_graphic_there_is_nothing_to_color() =>
        TestScene.Box(scene.Top, "bare").Add<ColorContainerGraphic>().SetColor(SelectMode.Selected, StatusMode.Normal);
}
