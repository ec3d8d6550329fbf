using Corvane3.Tools.Lab.Folders;

namespace Corvane3.Tests.Tools;

public class FoldersTests
{
    public static TheoryData<string> Floors => [.. Repository.Floors.Where(floor => FolderPlan.Of(floor) != null)];

    [Theory, MemberData(nameof(Floors))]
    public void Folders_use_what_the_readme_of_their_floor_says(string floor)
    {
        var problems = FolderPlan.Of(floor)!.Problems(FloorSource.Uses(floor)).ToList();
        Assert.True(problems.Count == 0, string.Join("\n", problems));
    }
}
