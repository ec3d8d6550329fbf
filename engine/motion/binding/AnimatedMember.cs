using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>A field or property of a component, a place or a node.</summary>
internal sealed class AnimatedMember<T>(SceneObject owner, MemberAccess<T> access) : AnimatedProperty(owner)
{
    private static readonly AnimatableValue<T> Numbers = AnimatableValues.Of<T>();

    protected override int All => (1 << Math.Max(1, Numbers.Letters.Length)) - 1;

    protected override Vector4 Read() => Numbers.Read(access.Get(Owner));

    protected override void Write(Vector4 value) => access.Set(Owner, Numbers.Make(value));
}
