using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>An effect that can be chained.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct ListedChainEffect(byte Flag, byte Forced, int Code, CardPlace Place, int Description)
{
    public ListedChainEffect(bool forced, int code, CardPlace place, int description, int flag = 0)
        : this((byte)flag, forced ? (byte)1 : (byte)0, code, place, description) { }

    public bool IsForced => Forced != 0;
}
