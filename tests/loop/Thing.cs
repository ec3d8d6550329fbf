using Corvane3.Loop;

namespace Corvane3.Tests.Loop;

/// <summary>Something that can be destroyed.</summary>
internal sealed class Thing : ILifetime
{
    public bool IsAlive { get; set; } = true;
}
