/*
 * Compares the uses found in the source of each floor with its room plan and lists all problems;
 * floors without a plan are left out.
 */
using Corvane3.Tools.Lab.Rooms;

namespace Corvane3.Tests.Tools;

public class RoomsTests
{
    public static TheoryData<string> Floors => [.. Repository.Floors.Where(floor => RoomPlan.Of(floor) != null)];

    [Theory, MemberData(nameof(Floors))]
    public void Rooms_use_what_the_readme_of_their_floor_says(string floor)
    {
        var problems = RoomPlan.Of(floor)!.Problems(FloorSource.Uses(floor)).ToList();
        Assert.True(problems.Count == 0, string.Join("\n", problems));
    }
}
