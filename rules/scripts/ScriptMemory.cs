using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using KeraLua;

namespace Corvane3.Rules;

/// <summary>
/// The memory of one Lua state, which is limited while a script runs. The host's own requests are always granted: a refusal
/// there would jump out of managed code.
/// </summary>
internal sealed unsafe class ScriptMemory : IDisposable
{
    private const long Limit = 32 << 20;

    private static readonly LuaAlloc Allocator =
        Marshal.GetDelegateForFunctionPointer<LuaAlloc>((IntPtr)(delegate* unmanaged[Cdecl]<IntPtr, IntPtr, UIntPtr, UIntPtr, IntPtr>)&Allocate);

    private Account* account = (Account*)NativeMemory.AllocZeroed((nuint)sizeof(Account));

    public bool IsLimited
    {
        set => account->IsLimited = value;
    }

    public Lua NewState() => new(Allocator, (IntPtr)account);

    /// <summary>Only after the state is closed.</summary>
    public void Dispose()
    {
        NativeMemory.Free(account);
        account = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static IntPtr Allocate(IntPtr data, IntPtr old, UIntPtr oldSize, UIntPtr size)
    {
        var account = (Account*)data;
        var more = (long)size - (old == 0 ? 0 : (long)oldSize); // without an old block, its size says what the new one is for
        if (account->IsLimited && more > 0 && account->Used + more > Limit) return 0;
        if (size == 0)
        {
            NativeMemory.Free((void*)old);
            account->Used += more;
            return 0;
        }
        var block = (IntPtr)NativeMemory.Realloc((void*)old, size);
        if (block != 0) account->Used += more;
        return block;
    }

    private struct Account
    {
        public long Used;
        public bool IsLimited;
    }
}
