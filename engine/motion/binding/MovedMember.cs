using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>A field or property of a component, a place or a node.</summary>
internal sealed class MovedMember<T>(SceneObject owner, MemberAccess<T> access) : MovedProperty(owner)
{
    private static readonly NumberedValue<T> Numbers = ValueNumbers.Of<T>();

    protected override int All => (1 << Math.Max(1, Numbers.Letters.Length)) - 1;

    protected override Vector4 Read() => Numbers.Read(access.Get(Owner));

    protected override void Write(Vector4 value) => access.Set(Owner, Numbers.Make(value));
}
