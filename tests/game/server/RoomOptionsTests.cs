using Corvane3.Server;

namespace Corvane3.Tests.Game;

public class RoomOptionsTests
{
    [Fact]
    public void A_line_says_all()
    {
        Check("7911 -1 5 0 F T F 8000 5 1 0 0", new RoomOptions(), rule: 5);
        Check("7911 0 1 2 F F T 4000 6 2 180 3", new RoomOptions
        {
            Banlist = 0, CardPool = 1, Mode = RoomMode.Tag, NoCheckDeck = false, NoShuffleDeck = true,
            StartLp = 4000, StartHand = 6, DrawCount = 2, TimeLimit = 180, ExtraFlag = "3",
        }, rule: 5);
        Check("7911 -1 5 0 4 T F 8000 5 1 0 0", new RoomOptions { EnablePriority = "4" }, rule: 4); // a hand test names the rule itself
        Check("7911 -1 5 0 T T F 8000 5 1 0 0", new RoomOptions { EnablePriority = "T" }, rule: 1);

        static void Check(string line, RoomOptions said, int rule)
        {
            Assert.Equal((7911, said), RoomOptions.Parse(line));
            Assert.Equal(rule, said.Rule);
        }
    }

    [Theory]
    [InlineData("7911 -1 5 0 F T F 8000 5 1 0")]
    [InlineData("7911 -1 5 0 X T F 8000 5 1 0 0")]
    [InlineData("7911 -1 5 0 F T F 8000 -1 1 0 0")]
    [InlineData("7911 -1 5 0 F T F lots 5 1 0 0")]
    public void Other_lines_are_refused(string line) => Assert.Throws<FormatException>(() => RoomOptions.Parse(line));
}
