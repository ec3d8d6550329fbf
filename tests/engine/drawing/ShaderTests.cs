using Corvane3.Engine.Drawing;

namespace Corvane3.Tests.Engine;

public class ShaderTests
{
    [Theory]
    [InlineData("float Width = 1\npaint Light = #FFFFFF\n---\n", "line 2")]
    [InlineData("float Width = much\n---\n", "line 1")]
    [InlineData("color Light = #12\n---\n", "line 1")]
    [InlineData("float Width = 1\n", "---")]
    public void What_is_wrong_in_a_shader_file_is_named(string file, string named) =>
        Assert.Contains(named, Assert.Throws<FormatException>(() => Shader.Parse("Test", file)).Message);

    [Fact]
    public void Keywords_choose_lines()
    {
        var shader = Shader.Parse("Test", "---\na\n#if GOLD\nb\n#if DARK\nc\n#endif\n#else\nd\n#endif\ne");

        Assert.Equal("a\nd\ne\n", shader.Code(new HashSet<string>()));
        Assert.Equal("a\nb\ne\n", shader.Code(new HashSet<string> { "GOLD" }));
        Assert.Equal("a\nb\nc\ne\n", shader.Code(new HashSet<string> { "GOLD", "DARK" }));
    }
}
