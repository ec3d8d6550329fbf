using System.Numerics;

namespace Corvane3.Engine.Motion;

/// <summary>A kind of value that curves can write, and what its numbers are called where there are several.</summary>
internal abstract record AnimatableValue(string Letters);

/// <inheritdoc/>
internal sealed record AnimatableValue<T>(string Letters, Func<T, Vector4> Read, Func<Vector4, T> Make) : AnimatableValue(Letters);
