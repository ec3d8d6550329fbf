using System.Runtime.InteropServices;
using Corvane3.Loop;
using SDL;

namespace Corvane3.Engine.Window;

/// <summary>A file dialog that is open: it keeps what SDL reads meanwhile, and who waits for the answer.</summary>
internal sealed unsafe class FileDialogRequest
{
    private readonly TaskCompletionSource<IReadOnlyList<string>> answer = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly List<nint> texts = [];
    private readonly GCHandle self;

    public FileDialogRequest(FileKind[] kinds)
    {
        Filters = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)Math.Max(1, kinds.Length), (nuint)sizeof(SDL_DialogFileFilter));
        for (var i = 0; i < kinds.Length; i++) Filters[i] = new() { name = Keep(kinds[i].Name), pattern = Keep(kinds[i].Endings) };
        self = GCHandle.Alloc(this);
    }

    public SDL_DialogFileFilter* Filters { get; }

    public nint Handle => GCHandle.ToIntPtr(self);

    public Task<IReadOnlyList<string>> Answers => answer.Task;

    public Task<string?> Answer =>
        Answers.ContinueWith(static chosen => chosen.GetAwaiter().GetResult() is [var first, ..] ? first : null, TaskScheduler.Default);

    public static void Finish(nint handle, IReadOnlyList<string> chosen) => Release(handle).SetResult(chosen);

    public static void Fail(nint handle, string reason)
    {
        Log.Warn($"The file dialog cannot be shown: {reason}");
        Release(handle).SetException(new FileDialogException(reason));
    }

    private static TaskCompletionSource<IReadOnlyList<string>> Release(nint handle)
    {
        var question = (FileDialogRequest)GCHandle.FromIntPtr(handle).Target!;
        question.self.Free();
        foreach (var text in question.texts) Marshal.FreeCoTaskMem(text);
        NativeMemory.Free(question.Filters);
        return question.answer;
    }

    private byte* Keep(string text)
    {
        texts.Add(Marshal.StringToCoTaskMemUTF8(text));
        return (byte*)texts[^1];
    }
}
