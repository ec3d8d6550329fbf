using Corvane3.Engine.Input;
using Corvane3.Engine.Window;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public class SettingTextTests
{
    [Theory]
    [InlineData("960 x 540, 1280 x 720, 1920 x 1080", 1920, 1080, 1280, 720)]
    [InlineData("1200 x 540, 1600 x 720, 2400 x 1080", 1080, 2400)]
    [InlineData("864 x 540, 1152 x 720, 1728 x 1080, 1920 x 1200, 2304 x 1440, 2560 x 1600", 2560, 1600)]
    public void Resolutions_on_offer(string expected, params int[] sides) =>
        Assert.Equal(expected, string.Join(", ", StoredWindow.SizeChoices(sides.Chunk(2).Select(size => new Resolution(size[0], size[1])))));

    [Theory]
    [InlineData(null, "")]
    [InlineData("a\r\nb\rc \n_END_\n\n", "a\nb\nc")]
    [InlineData("_END_ a", "_END_ a")]
    public void About_text_is_cleaned(string? text, string expected) => Assert.Equal(expected, AboutPage.GetAboutText(text));

    [Theory]
    [InlineData(PadFamily.None, "A, LB, Menu")]
    [InlineData(PadFamily.Nintendo, "B, L, +")]
    [InlineData(PadFamily.PlayStation, "×, L1, Options")]
    public void Buttons_are_named_as_on_the_pad_in_use(PadFamily family, string expected) =>
        Assert.Equal(expected, AboutPage.NameButtons("{ButtonSouth}, {LeftShoulder}, {Start}", family));
}
