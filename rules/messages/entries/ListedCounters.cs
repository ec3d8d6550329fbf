using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>A card and how many counters of the asked kind lie on it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct ListedCounters(int Code, ShortPlace Place, short Count);
