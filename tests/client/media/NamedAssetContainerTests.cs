namespace Corvane3.Tests.Client;

public sealed class NamedAssetContainerTests
{
    [Fact]
    public void Things_lie_under_the_containers_names()
    {
        var container = new NamedAssetContainer { m_keys = ["one", "", "one", "late"], m_container = ["a", "b", "c"] };
        container.OnEnable();
        Assert.Equal(["one"], container.AllAssetNames);
        Assert.Equal("c", container.Get<string>("one"));
        Assert.False(container.TryGet<Version>("one", out _)); // another type

        container.Set("one", "d");
        container.Set("new", "e");
        Assert.Equal(["d", "b", "d", null, "e"], container.m_container);
        Assert.Equal("e", container.Get<string>("new"));
    }
}
