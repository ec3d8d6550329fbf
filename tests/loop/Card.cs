using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Tests.Loop;

/// <summary>Something to move about.</summary>
internal sealed class Card : ILifetime
{
    public bool IsAlive { get; set; } = true;

    public float X { get; set; }

    public Vector3 Place { get; set; }
}
