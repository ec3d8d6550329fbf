using Corvane3.Tools.Content;

namespace Corvane3.Tests.Cards;

/// <summary>The cards and scripts of content/, read once for all tests.</summary>
internal static class CardTexts
{
    public static WrittenCards All { get; } = new(Path.Combine(Repository.Root, "content"));

    public static IEnumerable<int> Scripted => All.Scripted;
}
