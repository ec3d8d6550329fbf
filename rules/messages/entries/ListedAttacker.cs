using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>A monster that can attack, and whether it can attack past monsters.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct ListedAttacker(int Code, ShortPlace Place, byte Direct)
{
    public ListedAttacker(int code, ShortPlace place, bool direct) : this(code, place, direct ? (byte)1 : (byte)0) { }

    public bool CanAttackDirectly => Direct != 0;
}
