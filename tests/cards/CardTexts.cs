using Corvane3.Tools.Content;

namespace Corvane3.Tests.Cards;

/// <summary>The cards and scripts of content/ and of the pack that players copy, read once for all tests.</summary>
internal static class CardTexts
{
    public static WrittenCards All { get; } = new(Path.Combine(Repository.Root, "content"), "guide/example");

    public static IEnumerable<int> Scripted => All.Scripted;
}
