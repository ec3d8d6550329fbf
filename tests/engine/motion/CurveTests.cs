using Corvane3.Engine.Motion;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine.Motion;

public sealed class CurveTests
{
    [Theory]
    [InlineData("3", 99, 3)]
    [InlineData("0:1 1:3", -1, 1)]
    [InlineData("0:1 1:3", 0.25, 1.5)]
    [InlineData("0:1 1:3", 5, 3)]
    [InlineData("0:0 1:0 1:7 2:7", 0.999, 0)] // two keys at one time make a step
    [InlineData("0:0 1:0 1:7 2:7", 1, 7)]
    [InlineData("0:0 1:8:InCubic", 0.5, 1)]
    public void Value_at_a_time(string text, float time, float expected) => Assert.Equal(expected, Curve.Parse(text).At(time), 3);

    [Theory]
    [InlineData("1:0 0:1")]
    [InlineData("0:0 1:1:Sideways")]
    [InlineData("x")]
    public void What_is_no_curve_is_refused(string text) => Assert.ThrowsAny<SystemException>(() => Curve.Parse(text));

    [Theory]
    [InlineData("#FF0000 #0000FF", 0.5, "#800080FF")]
    [InlineData("#D8B26A #D8B26A 40%", 1, "#D8B26A66")]
    [InlineData("#FFFFFF:0.2 #FFFFFF00:0.7", 0.1, "#FFFFFFFF")]
    [InlineData("#FFFFFF:0.2 #FFFFFF00:0.7", 0.95, "#FFFFFF00")]
    public void Color_at_a_share_of_life(string text, float share, string expected) =>
        Assert.Equal(expected, Gradient.Parse(text).At(share).ToString());

    [Fact]
    public void A_gradient_in_another_color_fades_like_before() =>
        Assert.Equal("#00FF0080", Gradient.Parse("#FF0000 #0000FF00").In(new Rgba(0, 1, 0)).At(0.5f).ToString());
}
