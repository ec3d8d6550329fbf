using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>An effect that can be chained.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct ListedChainEffect(byte Flag, byte Forced, int Code, CardPlace Place, int Description)
{
    private const byte TriggerFlag = 0x80;

    public ListedChainEffect(bool forced, int code, CardPlace place, int description, bool isTrigger = false)
        : this(isTrigger ? TriggerFlag : (byte)0, forced ? (byte)1 : (byte)0, code, place, description) { }

    public bool IsForced => Forced != 0;

    /// <summary>It can be used because of what has happened, and is no answer to the opponent. Not every server tells this.</summary>
    public bool IsTrigger => (Flag & TriggerFlag) != 0;
}
