using Corvane3.Server;

namespace Corvane3.Tests.Game;

public class RoomOptionsTests
{
    [Theory]
    [InlineData("7911 -1 5 0 F T F 8000 5 1 0 0", 5)]       // the defaults
    [InlineData("7911 0 0 2 F F F 8000 5 1 180 0", 5)]
    [InlineData("7911 -1 5 0 4 T T 8000 5 1 0 0", 4)]       // a hand test names the rule itself
    [InlineData("7911 -1 5 0 T T T 8000 5 1 0 0", 1)]
    public void A_line_says_all(string line, int rule)
    {
        var (port, options) = RoomOptions.Parse(line);
        Assert.Equal(rule, options.Rule);
        Assert.Equal(line, options.ToLine(port));
    }

    [Fact]
    public void The_defaults_are_those_of_a_plain_duel() => Assert.Equal("7911 -1 5 0 F T F 8000 5 1 0 0", new RoomOptions().ToLine(7911));

    [Theory]
    [InlineData("7911 -1 5 0 F T F 8000 5 1 0")]
    [InlineData("7911 -1 5 0 X T F 8000 5 1 0 0")]
    [InlineData("7911 -1 5 0 F T F 8000 -1 1 0 0")]
    [InlineData("7911 -1 5 0 F T F lots 5 1 0 0")]
    public void Other_lines_are_refused(string line) => Assert.Throws<FormatException>(() => RoomOptions.Parse(line));
}
