using ArcanSharp.KelWrapper.Enums;
using Corvane3.Puzzles;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class InProcessDuelTests
{
    [Fact]
    public void A_puzzle_reaches_the_table_and_one_that_fails_is_named_with_the_reason()
    {
        using var game = new LinkedGame();
        using var glue = new ThimbleKel();
        game.Folder.Write("Puzzle/Typo.lua", "Debug.SetAIName('x')\nDebug.AddCrad(401, 0, 0, 2, 0, 8)");
        Fails("Gone", "^Puzzle Gone couldn't be started.\nThere is no script Puzzle/Gone.lua.$");
        Fails("Typo", "^Puzzle Typo couldn't be started.\n.*Typo.lua:2: .*AddCrad");

        RoomServant.Origin = Net.RoomOrigin.Solo;
        Assert.True(glue.StartPuzzle("Puzzle/The Kiln Is Hot.lua", game.Program.menu));
        game.Until(() => KelCore.life1 == 5300);
        Assert.True(Config.Get(Puzzle.Entered("Puzzle/The Kiln Is Hot")));
        Assert.False(RoomServant.FromSolo);

        Assert.False(Config.Get(Puzzle.Cleared("Puzzle/The Kiln Is Hot")));
        game.Program.kelcore.AddPackage(Package.Of(new Rules.Messages.Win(0, 1)));
        game.Until(() => Config.Get(Puzzle.Cleared("Puzzle/The Kiln Is Hot")));

        game.Program.kelcore.OnExit();
        game.UntilOutside();

        void Fails(string name, string expected)
        {
            Assert.False(glue.StartPuzzle($"Puzzle/{name}.lua"));
            game.Until(() => game.Popup is not null);
            Assert.Matches(expected, game.Popup!.args[1]);
            game.Popup.Hide();
            game.Until(() => game.Popup is null);
        }
    }

    [Fact]
    public void Fields_of_a_body_are_written_and_read_in_order()
    {
        using var game = new TestGame();
        game.Program.AddScreens();
        var body = new BinaryMaster();
        body.writer.WriteUnicode("Dorrel", 4);
        body.writer.WriteUnicode("A", 3);
        body.writer.Write([0, (byte)CardLocation.MonsterZone, 2, (byte)'h', 0, (byte)'i', 0]);
        Assert.Equal("44006F0072000000" + "41000000CCCC", Convert.ToHexString(body.Get()[..14]));

        body.memstream.Position = 0;
        Assert.Equal(("Dor", "A"), (body.reader.ReadUnicode(4), body.reader.ReadUnicode(3)));
        Assert.Equal(new Duel.GPS(1, CardLocation.MonsterZone, 2, CardPosition.FaceUpAttack), body.reader.ReadShortGPS()); // we do not go first
        Assert.Equal("hi", body.reader.ReadALLUnicode());
    }
}
