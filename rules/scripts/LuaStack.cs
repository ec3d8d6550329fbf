using System.Runtime.InteropServices;

namespace Corvane3.Rules;

/// <summary>
/// The few calls that every question of a script takes, without the cost of leaving managed code properly. None of them can
/// allocate, raise an error or run anything else.
/// </summary>
internal static unsafe partial class LuaStack
{
    private const string Library = "lua54";

    [LibraryImport(Library, EntryPoint = "lua_gettop"), SuppressGCTransition]
    public static partial int Top(IntPtr lua);

    /// <summary>Only for coroutines that do not run.</summary>
    public static void Clear(IntPtr lua) => SetTop(lua, 0);

    [LibraryImport(Library, EntryPoint = "lua_type"), SuppressGCTransition]
    public static partial int TypeAt(IntPtr lua, int index);

    [LibraryImport(Library, EntryPoint = "lua_toboolean"), SuppressGCTransition]
    public static partial int Boolean(IntPtr lua, int index);

    [LibraryImport(Library, EntryPoint = "lua_touserdata"), SuppressGCTransition]
    public static partial IntPtr Pointer(IntPtr lua, int index);

    public static long Integer(IntPtr lua, int index) => ToInteger(lua, index, null);

    [LibraryImport(Library, EntryPoint = "lua_pushboolean"), SuppressGCTransition]
    public static partial void PushBoolean(IntPtr lua, int value);

    [LibraryImport(Library, EntryPoint = "lua_pushinteger"), SuppressGCTransition]
    public static partial void PushInteger(IntPtr lua, long value);

    [LibraryImport(Library, EntryPoint = "lua_pushlightuserdata"), SuppressGCTransition]
    public static partial void PushPointer(IntPtr lua, IntPtr value);

    [LibraryImport(Library, EntryPoint = "lua_pushnil"), SuppressGCTransition]
    public static partial void PushNil(IntPtr lua);

    [LibraryImport(Library, EntryPoint = "lua_rawgeti"), SuppressGCTransition]
    public static partial int PushEntry(IntPtr lua, int table, long key);

    /// <summary>Exchanges the two values on top.</summary>
    public static void Swap(IntPtr lua) => Rotate(lua, -2, 1);

    [LibraryImport(Library, EntryPoint = "lua_rotate"), SuppressGCTransition]
    private static partial void Rotate(IntPtr lua, int index, int count);

    [LibraryImport(Library, EntryPoint = "lua_settop"), SuppressGCTransition]
    private static partial void SetTop(IntPtr lua, int index);

    [LibraryImport(Library, EntryPoint = "lua_tointegerx"), SuppressGCTransition]
    private static partial long ToInteger(IntPtr lua, int index, int* isNumber);
}
