using System.Text.RegularExpressions;

namespace Corvane3.Tests.Rules;

/// <summary>The text and the tests stand side by side.</summary>
public partial class RulesTextTests
{
    [Fact]
    public void Every_rule_has_its_duel()
    {
        var text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "RULES.md"));
        var written = RuleNumber().Matches(text).Select(match => $"Rule_{match.Groups[1]}_{match.Groups[2]}_").ToList();
        var shown = typeof(RulesTextTests).Assembly.GetTypes().SelectMany(type => type.GetMethods()).Select(method => method.Name).ToList();
        Assert.NotEmpty(written);
        Assert.All(written, rule => Assert.Contains(shown, name => name.StartsWith(rule, StringComparison.Ordinal)));
    }

    [GeneratedRegex(@"\*\*(\d+)\.(\d+)\*\*")]
    private static partial Regex RuleNumber();
}
