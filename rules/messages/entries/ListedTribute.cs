using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>A card that can be tributed, and how many tributes it counts as.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct ListedTribute(int Code, ShortPlace Place, byte Value);
