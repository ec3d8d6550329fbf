using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Corvane3.Engine.Events;
using Corvane3.Loop;
using static SDL.SDL3;

namespace Corvane3.Engine.Window;

/// <summary>The desktop that the window stands on.</summary>
public sealed unsafe class SdlDesktop : IDesktop
{
    public IClipboard Clipboard { get; } = new SdlClipboard();

    public bool OpenAddress(string address)
    {
        if (!WebAddress.IsAllowed(address))
        {
            Log.Warn($"\"{address}\" is no web address and is not opened.");
            return false;
        }
        return Open(address);
    }

    /// <summary>Windows takes the path as it is, and finds no file behind an address that writes letters such as "ü" in code.</summary>
    public bool OpenFile(string path) => Open(OperatingSystem.IsWindows() ? path : new Uri(path).AbsoluteUri);

    public Task<string?> ChooseFile(params FileKind[] kinds) => ShowOpenDialog(kinds, allowMany: false).Answer;

    public Task<IReadOnlyList<string>> ChooseFiles(params FileKind[] kinds) => ShowOpenDialog(kinds, allowMany: true).Answers;

    public Task<string?> ChooseFolder()
    {
        var question = new FileDialogRequest([]);
        SDL_ShowOpenFolderDialog(&Answer, question.Handle, null, (byte*)null, false);
        return question.Answer;
    }

    private static FileDialogRequest ShowOpenDialog(FileKind[] kinds, bool allowMany)
    {
        var question = new FileDialogRequest(kinds);
        SDL_ShowOpenFileDialog(&Answer, question.Handle, null, kinds.Length > 0 ? question.Filters : null, kinds.Length, (byte*)null, allowMany);
        return question;
    }

    private static bool Open(string address)
    {
        if (SDL_OpenURL(address)) return true;
        Log.Warn($"{address} cannot be opened: {SDL_GetError()}");
        return false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Answer(nint handle, byte** files, int filter)
    {
        if (files == null)
        {
            FileDialogRequest.Fail(handle, SDL_GetError() ?? "");
            return;
        }
        var chosen = new List<string>();
        for (var file = files; *file != null; file++)
            if (Marshal.PtrToStringUTF8((nint)(*file)) is { Length: > 0 } path) chosen.Add(path); // "zenity" gives an empty one when the player cancels
        FileDialogRequest.Finish(handle, chosen);
    }
}
