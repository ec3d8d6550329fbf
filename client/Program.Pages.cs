using Corvane3.UI;

namespace Corvane3;

public sealed partial class Program
{
    /// <summary>The pictures of the script pages, and the services that bring them.</summary>
    public ScriptPictures ScriptPictures { get; } = new();

    /// <summary>The deck library, for all pages on which decks are chosen. Refreshed whenever one of them is shown.</summary>
    public DeckListCache DeckLists { get; } = new();

    /// <summary>The notices that slide in; see <see cref="ToastStack"/>.</summary>
    public ToastQueue ToastQueue { get; } = new();
}
