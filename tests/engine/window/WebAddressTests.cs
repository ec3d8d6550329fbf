using Corvane3.Engine.Window;

namespace Corvane3.Tests.Engine;

public class WebAddressTests
{
    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("HTTP://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("example.org", false)]
    [InlineData("/usr/bin/true", false)]
    public void Only_web_pages_leave_the_game(string address, bool opens)
    {
        var desktop = new HeadlessDesktop();
        Assert.Equal(opens, desktop.OpenAddress(address));
        Assert.Equal(opens ? [address] : [], desktop.Opened);
    }
}
