using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>One monster of a <see cref="Battle"/>. The last byte tells whether it is destroyed.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct Fighter(CardPlace Place, int Attack, int Defence, byte Destroyed);
