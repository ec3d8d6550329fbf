using System.Numerics;
using System.Reflection;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>A kind of value that curves can write, and what its numbers are called where there are several.</summary>
internal abstract record AnimatableValue(string Letters)
{
    /// <summary>A member of this kind, perhaps inside of records that the owner holds.</summary>
    public abstract AnimatedProperty Find(SceneObject owner, MemberInfo[] path);
}

/// <inheritdoc/>
internal sealed record AnimatableValue<T>(string Letters, Func<T, Vector4> Read, Func<Vector4, T> Make) : AnimatableValue(Letters)
{
    public override AnimatedProperty Find(SceneObject owner, MemberInfo[] path) => new AnimatedMember<T>(owner, new MemberAccess<T>(owner, path), this);
}
