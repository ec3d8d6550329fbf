using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>An effect that can be activated. Its description is a card's code × 16 + n, or a number of the system texts.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct ListedEffect(int Code, ShortPlace Place, int Description);
