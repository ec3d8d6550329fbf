using Corvane3.Engine.Events;

namespace Corvane3.Engine.Window;

/// <summary>
/// What the game asks of the desktop around it. Tests and scripted runs have a quiet one. Where no file dialog can be shown, choosing fails with a
/// <see cref="FileDialogException"/>.
/// </summary>
public interface IDesktop
{
    IClipboard Clipboard { get; }

    /// <summary>Opens a web page in the user's browser. Only http and https; false for everything else.</summary>
    bool OpenAddress(string address);

    /// <summary>Opens a file of the game's own in the program that the user has for it.</summary>
    bool OpenFile(string path);

    /// <summary>Lets the user choose a file. Null if there was no choice.</summary>
    Task<string?> ChooseFile(params FileKind[] kinds);

    /// <summary>Lets the user choose any number of files.</summary>
    Task<IReadOnlyList<string>> ChooseFiles(params FileKind[] kinds);

    Task<string?> ChooseFolder();
}
