using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>A named value of the material that a component has at the time.</summary>
internal sealed class AnimatedMaterialValue(SceneObject owner, MemberAccess<Material?> access, string name) : AnimatedProperty(owner)
{
    protected override int All => ChannelMask.All;

    protected override Vector4 Read() => access.Get()?.GetVector(name) ?? default;

    protected override void Write(Vector4 value) => access.Get()?.Set(name, value);
}
