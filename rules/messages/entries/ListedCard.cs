using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>A card in a list, with its short place.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct ListedCard(int Code, ShortPlace Place);
