using Auton;

namespace Corvane3.Tests.Ai;

/// <summary>What a seat may be told when it starts.</summary>
public class ArgumentTests
{
    [Fact]
    public void Arguments_win_over_the_file()
    {
        using var folder = new TestFolder();
        folder.Write("seat.conf", "# a remark\n\nName = A\nHand=0x2\nChat = false\n");
        var arguments = new SeatArguments(["name = B", $"Config={folder.PathOf("seat.conf")}", "HostInfo= a=b "]);
        Assert.Equal(
            ("B", 2, false, " a=b ", 7911),
            (arguments.GetString("NAME"), arguments.GetInt("hand"), arguments.GetBool("Chat", true),
                arguments.GetString("HostInfo"), arguments.GetInt("Port", 7911)));
    }

    [Theory]
    [InlineData("Invalid argument 'abc': no key/value separator", "abc")]
    [InlineData("Invalid argument 'PORT=2': duplicate key 'PORT'", "port=1", "PORT=2")]
    public void Broken_arguments_are_named(string problem, params string[] arguments) =>
        Assert.Equal(problem, Assert.Throws<FormatException>(() => new SeatArguments(arguments)).Message);

    [Fact]
    public void Without_cards_nobody_plays_and_the_caller_hears_why()
    {
        using var folder = new TestFolder();
        var problems = new List<SeatProblem>();
        Auton.Program.Main(["Name=A"], problems.Add);
        Auton.Program.Main(["Name"], problems.Add);
        Assert.Equal([SeatProblem.NoCardDatabase, SeatProblem.Other], problems);
    }

    [Theory]
    [InlineData("/?name=A&host=h&port=7912&chat=false&password=p%20q", "A h 7912 False p q")]
    [InlineData("/?NAME=A&host=h&port=1&port=2", "A h 2 True ")]
    [InlineData("/?name=A&host=h", null)]
    [InlineData("/?name=A&host=h&port=1&dialog=..%2F..%2Fsecret", null)]
    [InlineData("/?name=A&host=h&port=1&deckfile=C%3A%5Cx", null)]
    [InlineData("/", null)]
    public void Requests(string target, string? expected)
    {
        var info = SeatRequest.Read(target);
        Assert.Equal(expected, info == null ? null : $"{info.Name} {info.Host} {info.Port} {info.Chat} {info.HostInfo}");
    }
}
