/*
 * Closes the pair over Quaternion; both start as all zeros, not the identity.
 */
using System.Numerics;

namespace Corvane3.Engine.Layout;

public sealed class OverrideProperty_Quaternion : OverridePropertyBase<Quaternion>;
