using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

public class LabArgumentsTests
{
    private const string Help = "[--count N] [--show]  plays duels; --show tells one in words";

    [Theory]
    [InlineData("--count 3 --show", true)]
    [InlineData("--cuont 3", false)]
    [InlineData("--coun 3", false)]
    [InlineData("--show --count", false)]
    [InlineData("--count --show", false)]
    public void Only_options_that_the_help_names_are_taken_with_their_values(string words, bool isKnown)
    {
        var problem = Record.Exception(new LabArguments(words.Split(' '), Help).Check);
        Assert.Equal(isKnown, problem is null);
    }

    [Fact]
    public void An_option_without_a_value_leaves_alone_what_follows_it()
    {
        var arguments = new LabArguments(["--show", "--count", "3", "--show", "Good Boots"], Help);
        Assert.Equal((3, "Good Boots"), (arguments.Number("count", 0), arguments.Word(0)));
    }

    [Fact]
    public void A_number_is_not_negative() =>
        Assert.Throws<LabUsageException>(() => new LabArguments(["--count", "-3"], Help).Number("count", 0));
}
