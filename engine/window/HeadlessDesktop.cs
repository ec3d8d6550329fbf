using Corvane3.Engine.Events;

namespace Corvane3.Engine.Window;

/// <summary>A desktop without a user: it keeps the clipboard to itself, and notes addresses in place of opening them.</summary>
public sealed class HeadlessDesktop : IDesktop
{
    private readonly List<string> opened = [];

    public IClipboard Clipboard { get; } = new MemoryClipboard();

    /// <summary>The addresses and files that would have been opened, in order.</summary>
    public IReadOnlyList<string> Opened => opened;

    /// <summary>What the next dialogs answer; none is a dialog that was closed.</summary>
    public Queue<string> Choices { get; } = new();

    /// <summary>False for a desktop that cannot show dialogs.</summary>
    public bool HasDialogs { get; set; } = true;

    public bool OpenAddress(string address)
    {
        if (!WebAddress.IsAllowed(address)) return false;
        opened.Add(address);
        return true;
    }

    public bool OpenFile(string path)
    {
        opened.Add(path);
        return true;
    }

    public Task<string?> ChooseFile(params FileKind[] kinds) => NextChoice();

    public Task<IReadOnlyList<string>> ChooseFiles(params FileKind[] kinds)
    {
        if (!HasDialogs) return Task.FromException<IReadOnlyList<string>>(new FileDialogException("There are none."));
        IReadOnlyList<string> all = [.. Choices];
        Choices.Clear();
        return Task.FromResult(all);
    }

    public Task<string?> ChooseFolder() => NextChoice();

    private Task<string?> NextChoice() => HasDialogs
        ? Task.FromResult(Choices.TryDequeue(out var choice) ? choice : null)
        : Task.FromException<string?>(new FileDialogException("There are none."));
}
