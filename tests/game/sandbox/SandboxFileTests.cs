using Kestrel.Sandbox;

namespace Corvane3.Tests.Game;

public sealed class SandboxFileTests
{
    [Theory]
    [InlineData("  My Board! 2 ", 0, "my-board-2")]
    [InlineData("a  b", 0, "a--b")]
    [InlineData("../..", 0, "untitled")]
    [InlineData("Aux", 0, "_aux")] // Windows refuses the bare name
    [InlineData("Combo test", 12345678, "card-12345678--combo-test")]
    public void The_file_id_is_a_plain_name(string name, int subject, string file) =>
        Assert.Equal(file, SandboxScenario.FileIdFor(new SandboxScenario { name = name, subjectCode = subject }));
}
