using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>A field or property of a component, a place or a node.</summary>
internal sealed class AnimatedMember<T>(SceneObject owner, MemberAccess<T> member, AnimatableValue<T> numbers) : AnimatedProperty(owner)
{
    protected override int All => (1 << Math.Max(1, numbers.Letters.Length)) - 1;

    protected override Vector4 Read() => numbers.Read(member.Get());

    protected override void Write(Vector4 value) => member.Set(numbers.Make(value));
}
