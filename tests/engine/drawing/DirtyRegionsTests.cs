using System.Numerics;
using Corvane3.Engine.Drawing;

namespace Corvane3.Tests.Engine;

public sealed class DirtyRegionsTests
{
    [Fact]
    public void All_that_was_added_is_covered_once()
    {
        var random = new Random(5);
        for (var round = 0; round < 200; round++)
        {
            var (regions, centers) = (new DirtyRegions(), new List<Vector2>());
            for (var i = random.Next(1, 12); i > 0; i--)
            {
                var area = new Rect(random.NextSingle() * 1.8f - 1, random.NextSingle() * 1.8f - 1, 0.1f, 0.2f);
                regions.Add(area);
                centers.Add(area.Center);
            }
            Assert.InRange(regions.Parts.Count, 1, 4);
            Assert.All(centers, center => Assert.Single(regions.Parts, part => part.Contains(center)));
        }
    }

    [Fact]
    public void Distant_changes_stay_apart()
    {
        var regions = new DirtyRegions();
        regions.Add(new Rect(-1, -1, 0.2f, 0.2f));
        regions.Add(new Rect(0.8f, 0.8f, 0.2f, 0.2f));
        regions.Add(default);
        Assert.Equal(2, regions.Parts.Count);
    }
}
