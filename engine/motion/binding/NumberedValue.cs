using System.Numerics;

namespace Corvane3.Engine.Motion;

/// <summary>A kind of value that curves can write, and what its numbers are called where there are several.</summary>
internal abstract record NumberedValue(string Letters);

/// <inheritdoc/>
internal sealed record NumberedValue<T>(string Letters, Func<T, Vector4> Read, Func<Vector4, T> Make) : NumberedValue(Letters);
