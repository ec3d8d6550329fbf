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
            where !known.Contains(call.Groups["method"].Value)
            select $"{Path.GetFileName(file)}: {call.Value}");
    }

    /// <summary>Ways out of a page have the name of their method as id.</summary>
    [GeneratedRegex(@"\bbridge\.(?<method>\w+)|\bid: ""(?<method>[A-Z]\w+)""")]
    private static partial Regex BridgeCall();
}
