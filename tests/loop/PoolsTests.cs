using Corvane3.Loop;

namespace Corvane3.Tests.Loop;

public class PoolsTests
{
    [Theory]
    [InlineData(Pools.MAX_STREAM_SIZE, true)]
    [InlineData(Pools.MAX_STREAM_SIZE + 1, false)]
    public void A_stream_is_kept_up_to_a_size(int capacity, bool kept)
    {
        var stream = new MemoryStream(capacity);
        stream.SetLength(capacity);
        Pools.ReturnStream(stream);
        Assert.Equal(kept, stream.CanRead);
        var next = Pools.GetStream();
        Assert.Equal((0, 0), (next.Length, next.Position));
    }
}
