using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Corvane3.Loop;

namespace Corvane3.Engine.Window;

/// <summary>
/// An X server refuses what it is asked about a window that has just gone, such as the frame that a window manager takes away.
/// Its library would then end the process, unsaved work and all.
/// </summary>
internal static unsafe class XErrors
{
    /// <summary>See <see cref="GameHost.DisplayLost"/>.</summary>
    public static Action? DisplayLost { get; set; }

    /// <summary>From now on, refused requests are only logged. Nothing happens where there is no X library.</summary>
    public static void Survive()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libX11.so.6", out var library)) return;
        var setHandler = (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, XError*, int>, nint>)NativeLibrary.GetExport(library, "XSetErrorHandler");
        setHandler(&Note);
        var setLossHandler = (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int>, nint>)NativeLibrary.GetExport(library, "XSetIOErrorHandler");
        setLossHandler(&NoteLoss);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Note(nint display, XError* error)
    {
        Log.Warn($"The X server refused request {error->Request}.{error->MinorRequest} with error {error->Code}");
        return 0;
    }

    /// <summary>The library ends the process when this returns.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int NoteLoss(nint display)
    {
        var tell = DisplayLost;
        DisplayLost = null; // whoever is told may ask something of the display again
        tell?.Invoke();
        return 0;
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct XError
    {
        private readonly int type;
        private readonly nint display, resource;
        private readonly nuint serial;
        public readonly byte Code, Request, MinorRequest;
    }
}
