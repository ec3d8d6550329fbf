using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Corvane3.Engine.Events;
using Corvane3.Loop;
using SDL;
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
        if (SDL_OpenURL(address)) return true;
        Log.Warn($"{address} cannot be opened: {SDL_GetError()}");
        return false;
    }

    public Task<string?> ChooseFile(params FileKind[] kinds)
    {
        var question = new FileDialogRequest(kinds);
        SDL_ShowOpenFileDialog(&Answer, question.Handle, null, question.Filters, kinds.Length, (byte*)null, false);
        return question.Answer;
    }

    public Task<string?> ChooseTarget(string suggestedName, params FileKind[] kinds)
    {
        var question = new FileDialogRequest(kinds);
        SDL_ShowSaveFileDialog(&Answer, question.Handle, null, question.Filters, kinds.Length, suggestedName);
        return question.Answer;
    }

    public Task<string?> ChooseFolder()
    {
        var question = new FileDialogRequest([]);
        SDL_ShowOpenFolderDialog(&Answer, question.Handle, null, (byte*)null, false);
        return question.Answer;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Answer(nint handle, byte** files, int filter)
    {
        if (files == null) Log.Warn($"The file dialog cannot be shown: {SDL_GetError()}");
        var chosen = files == null || *files == null ? null : Marshal.PtrToStringUTF8((nint)(*files));
        FileDialogRequest.Finish(handle, chosen);
    }
}
