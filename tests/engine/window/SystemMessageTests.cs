using Corvane3.Engine.Window;

namespace Corvane3.Tests.Engine;

public class SystemMessageTests
{
    private static readonly string Word = new('w', 30);

    [Fact]
    public void Long_lines_are_broken_between_words()
    {
        Assert.Equal($"{Word} {Word}\n{Word} {Word}\n{Word}", SystemMessage.Wrap(string.Join(' ', Word, Word, Word, Word, Word)));
        Assert.Equal($"short\n{Word} {Word}\n{Word} x", SystemMessage.Wrap($"short\n{Word} {Word} {Word} x"));
        Assert.Equal(new string('p', 200), SystemMessage.Wrap(new string('p', 200)));
    }
}
