using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using KeraLua;

namespace Corvane3.Rules;

/// <summary>
/// The memory of one Lua state. All of it lies in pages of its own, so that a state can be put back to how it once was, or
/// given up, at a stroke. It is limited while a script runs; the host's own requests are always granted, for a refusal there
/// would jump out of managed code.
/// </summary>
internal sealed unsafe class ScriptMemory : IDisposable
{
    private const long Limit = 32 << 20, MaxPages = 4 * Limit;
    private const int MaxStringSize = 16 << 10;
    private const int PageSize = 1 << 18, Step = 16, SmallSizes = 64, Sizes = 90;

    private static readonly LuaAlloc Allocator =
        Marshal.GetDelegateForFunctionPointer<LuaAlloc>((IntPtr)(delegate* unmanaged[Cdecl]<IntPtr, IntPtr, UIntPtr, UIntPtr, IntPtr>)&Allocate);

    private readonly List<byte[]> kept = [];
    private Account* account = (Account*)NativeMemory.AllocZeroed((nuint)sizeof(Account));
    private Account keptAccount;

    ~ScriptMemory() => Free();

    public bool IsLimited
    {
        set => account->IsLimited = value;
    }

    /// <summary>
    /// A request was refused, and all others will be. Lua collects its garbage after each refusal, so a script that lives on with little memory left
    /// would do so for every value that it makes.
    /// </summary>
    public bool IsFull
    {
        get => account->IsFull;
        set => account->IsFull = value;
    }

    public long Used => account->Used;

    /// <summary>The state needs no closing.</summary>
    public Lua NewState()
    {
        var lua = new Lua(Allocator, (IntPtr)account);
        GC.SuppressFinalize(lua);
        return lua;
    }

    /// <summary>Remembers everything as it is now.</summary>
    public void Keep()
    {
        kept.Clear();
        for (var page = account->Pages; page is not null; page = page->Next) kept.Add(new Span<byte>(page, page->Size).ToArray());
        keptAccount = *account;
    }

    /// <summary>Makes everything as it was when it was kept. No script may be running.</summary>
    public void Restore()
    {
        FreePages(until: keptAccount.Pages);
        *account = keptAccount;
        var page = account->Pages;
        foreach (var bytes in kept)
        {
            bytes.CopyTo(new Span<byte>(page, bytes.Length));
            page = page->Next;
        }
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        if (account is null) return;
        FreePages(until: null);
        NativeMemory.Free(account);
        account = null;
    }

    private void FreePages(Page* until)
    {
        while (account->Pages != until)
        {
            var page = account->Pages;
            account->Pages = page->Next;
            NativeMemory.Free(page);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static IntPtr Allocate(IntPtr data, IntPtr old, UIntPtr oldSize, UIntPtr size)
    {
        var account = (Account*)data;
        var (before, after) = (old == 0 ? 0 : (long)oldSize, (long)size); // without an old block, its size says what the new one is for
        if (account->IsLimited && after > before)
        {
            account->IsFull |= account->Used + after - before > Limit || (old == 0 && oldSize == (nuint)LuaType.String && after > MaxStringSize);
            if (account->IsFull) return 0;
        }
        var (oldKind, kind) = (KindOf(before), KindOf(after));
        var block = old;
        if (kind != oldKind)
        {
            block = after == 0 ? 0 : account->Take(kind);
            if (block == 0 && after > before) return 0;
            if (block == 0 && after > 0) block = old; // Lua counts on blocks that can always shrink
            else if (before > 0)
            {
                if (after > 0) Buffer.MemoryCopy((void*)old, (void*)block, after, Math.Min(before, after));
                account->GiveBack(old, oldKind);
            }
        }
        account->Used += after - before;
        return block;
    }

    /// <summary>Returns the kind of a block. Small ones come in many sizes, large ones in powers of two.</summary>
    private static int KindOf(long size) =>
        size <= Step * SmallSizes ? (int)(size + Step - 1) / Step : SmallSizes + BitOperations.Log2((ulong)(size - 1) / (Step * SmallSizes)) + 1;

    private static int SizeOf(int kind) => kind <= SmallSizes ? kind * Step : Step * SmallSizes << (kind - SmallSizes);

    /// <summary>Stands at the beginning of its memory.</summary>
    private struct Page
    {
        public Page* Next;
        public int Size;
    }

    private struct Account
    {
        public long Used;
        public long Held;
        public bool IsLimited;
        public bool IsFull;
        public Page* Pages;
        private IntPtr next, end;
        private Blocks free;

        public IntPtr Take(int kind)
        {
            var block = free[kind];
            if (block != 0)
            {
                free[kind] = *(IntPtr*)block;
                return block;
            }
            var size = SizeOf(kind);
            if (size > PageSize / 4) return AddPage(size);
            if (next + size > end)
            {
                var page = AddPage(PageSize);
                if (page == 0) return 0;
                (next, end) = (page, page + PageSize);
            }
            block = next;
            next += size;
            return block;
        }

        public void GiveBack(IntPtr block, int kind)
        {
            *(IntPtr*)block = free[kind];
            free[kind] = block;
        }

        private IntPtr AddPage(int size)
        {
            if (IsLimited && Held + size > MaxPages) return 0;
            var page = (Page*)NativeMemory.Alloc((nuint)(size + Step));
            Held += size;
            page->Next = Pages;
            page->Size = size + Step;
            Pages = page;
            return (IntPtr)page + Step;
        }
    }

    /// <summary>The first free block of each size; each names the next.</summary>
    [InlineArray(Sizes)]
    private struct Blocks
    {
        private IntPtr first;
    }
}
