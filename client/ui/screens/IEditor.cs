namespace Corvane3.UI;

/// <summary>A screen on which work can lie that no file has yet.</summary>
public interface IEditor
{
    /// <summary>What the work is called; null while everything is saved.</summary>
    string? UnsavedName { get; }

    /// <summary>The file that the work changes, in the data folder; null if there is none.</summary>
    string? UnsavedFile { get; }

    /// <summary>Asks whether to save, and then goes on. Nothing happens when the player backs out of the question.</summary>
    void AskToSave(Action then);

    /// <summary>The work as text, for <see cref="Restore"/>.</summary>
    string Keep();

    /// <summary>Opens the screen with this work on it, still unsaved.</summary>
    void Restore(string kept);
}
