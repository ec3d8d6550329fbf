using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

public class LabArgumentsTests
{
    [Theory]
    [InlineData("--count 3 --show", true)]
    [InlineData("--cuont 3", false)]
    [InlineData("--coun 3", false)]
    public void Only_options_that_the_help_names_are_taken(string words, bool isKnown)
    {
        var arguments = new LabArguments(words.Split(' '), new HashSet<string> { "show" });
        var problem = Record.Exception(() => arguments.Check("[--count N] [--show]  plays duels"));
        Assert.Equal(isKnown, problem is null);
    }
}
