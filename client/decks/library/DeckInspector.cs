using Corvane3;
using Corvane3.UI;

namespace Kestrel.Services;

/// <summary>Opens a deck of the library read-only in the deck editor.</summary>
public static class DeckInspector
{
    /// <summary>Shows a deck. If it returns false, the player has been told why.</summary>
    public static bool Inspect(Servant? from, string? group, string name)
    {
        if (!DeckStore.DeckExists(group, name))
        {
            Notify.Warn(Loc.Text("That deck no longer exists."));
            return false;
        }
        var editor = Program.instance.deckEditor;
        editor.SwitchToView(name, DeckStore.TryRead(DeckKey.Of(group, name)));
        if (from is not null) editor.returnServant = from;
        Nav.To(editor);
        return editor.showing;
    }
}
