using Corvane3.Tools.Lab;
using Xunit.Sdk;
using Xunit.v3;

[assembly: Parallelization(Mode = ParallelMode.All)] // also the cases of one theory, so flows run side by side

namespace Corvane3.Tests.Tools;

/// <summary>Plays every file of tests/flows.</summary>
[TestCaseOrderer(typeof(LongFlowsFirst))]
public sealed class FlowTests
{
    private static readonly string Folder = Path.Combine(Repository.Root, "tests", "flows");

    public FlowTests() => LoggedErrors.Allow(""); // flows watch the log themselves

    public static TheoryData<string> Flows => [.. Directory.GetFiles(Folder, "*.txt").Select(file => Path.GetFileName(file)!)];

    [Theory]
    [MemberData(nameof(Flows))]
    public void A_flow_goes_as_its_file_says(string file) => Flow.Play(Path.Combine(Folder, file), pictures: null);

    [Fact]
    public void A_duel_is_played_by_clicks_in_a_real_window() =>
        Flow.Play("window", ["start duel 640x360 seed=6 first=0 lp=100", "play 6"], pictures: null, windowSize: new(640, 360));

    [Theory]
    [InlineData("click Somebody", "there is no Somebody to be seen")]
    [InlineData("click \"Row 30\"", "Row 30 is out of sight")]
    [InlineData("see \"Pressed 9 times\"", "there is no \"Pressed 9 times\"")]
    [InlineData("wait \"4000\" for 0.1", "\"4000\" did not come")]
    [InlineData("key Entre", "there is no Key Entre")]
    [InlineData("dance", "nobody knows how to dance")]
    [InlineData("put a.txt like /b.txt", "Could not find file '/b.txt'.")]
    [InlineData("expect error \"Oops\"", "no error \"Oops\" was logged")]
    public void What_does_not_go_as_a_flow_says_is_named_with_file_and_line(string line, string problem)
    {
        using var folder = new TestFolder();
        var file = folder.PathOf("flow.txt");
        File.WriteAllText(file, $"# a flow\nstart gallery\n{line}\n");
        Assert.Equal($"{file}:3: {problem}", Assert.Throws<FlowException>(() => Flow.Play(file, pictures: null)).Message);
    }

    [Fact]
    public void Only_errors_that_a_flow_expects_pass()
    {
        using var errors = new FlowErrors();
        errors.Expect("is missing");
        Loop.Log.Error("The file is missing");
        errors.CheckAtEnd();
        Loop.Log.Error("The screen threw");
        Assert.Contains("The screen threw", Assert.Throws<FlowException>(errors.Check).Message);
    }

    /// <summary>Begins with the flows that take longest, or one of them would run alone at the end.</summary>
    private sealed class LongFlowsFirst : ITestCaseOrderer
    {
        private static readonly string[] Long = ["arena", "tour-", "monkey"];

        public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> testCases) where T : notnull, ITestCase =>
            [.. testCases.OrderByDescending(flow => Long.Any(name => flow.TestCaseDisplayName.Contains($"\"{name}", StringComparison.Ordinal)))];
    }
}
