using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

public class CommandMistakesTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    [Theory]
    [InlineData(typeof(ViewCommand), "--out x.png")]
    [InlineData(typeof(ArtCommand), "5 --out x.png")]
    [InlineData(typeof(ArtCommand), "--count 0 --out x.png")]
    [InlineData(typeof(FacesCommand), "200120 --style bogus --out x.png")]
    [InlineData(typeof(PaceCommand), "--count 1")]
    [InlineData(typeof(FolliesCommand), "--count 0")]
    [InlineData(typeof(TrialsCommand), "73915052")] // a token
    public void What_a_command_cannot_do_is_named(Type type, string words)
    {
        var command = (ILabCommand)Activator.CreateInstance(type)!;
        var arguments = new LabArguments([.. words.Split(' '), "--data", content.Data.Root], command.Help);
        Assert.Throws<LabUsageException>(() => command.Run(arguments));
    }
}
