using System.Text.RegularExpressions;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>Pages call the game by names that no compiler sees.</summary>
public sealed partial class PageCallTests
{
    [Fact]
    public void Every_call_of_a_page_has_its_method()
    {
        var known = typeof(CommonBridge).Assembly.GetTypes().Where(typeof(CommonBridge).IsAssignableFrom)
            .SelectMany(type => type.GetMethods()).Select(method => method.Name).ToHashSet();
        Assert.Empty(
            from file in Directory.GetFiles(Path.Combine(Repository.Root, "content/pages"), "*.js")
            from call in BridgeCall().Matches(File.ReadAllText(file))
            where !known.Contains(call.Groups[1].Value)
            select $"{Path.GetFileName(file)}: {call.Value}");
    }

    [GeneratedRegex(@"\bbridge\.(\w+)")]
    private static partial Regex BridgeCall();
}
