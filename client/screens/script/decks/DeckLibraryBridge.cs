using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>What the deck chooser of a page asks of the game. A null group is the root group.</summary>
public class DeckLibraryBridge(DeckLibraryReactUI view) : CommonBridge(view)
{
    public string ListGroupsJson() => view.DeckLists.Groups;

    public string ListDecksJson(string? group) => view.DeckLists.Decks(group ?? "");

    /// <summary>The deck's owner as {id, name, bio, difficulty}, or null.</summary>
    public string GetOwnerJson(string deckPath) => CharacterJson(CharacterRegistry.ForDeck(deckPath), deckPath);

    public void InspectDeck(string? group, string deckName) => view.LeaveFor(() => DeckInspector.Inspect(view.parentServant, group, deckName));

    public void SetNestedView(bool nested) => view.SetNestedView(nested);

    /// <summary>Draws in a group or in all, avoiding the current deck. Null when there is none, which the player has been told.</summary>
    protected static DeckKey? DrawDeck(string? group, string currentPath)
    {
        if (DeckStore.TryRandomDeck(group, group == DeckStore.AllGroups, currentPath, out var pickedGroup, out var name)) return new DeckKey(pickedGroup, name);
        Notify.Problem(Loc.TrF("该范围内没有卡组。", "No decks in that scope."));
        return null;
    }

    protected static string CharacterJson(Character? character, string deckPath) => Json.Compact(character is null ? null : new
    {
        character.id,
        name = character.DisplayName,
        bio = character.DisplayBio,
        difficulty = (character.BrainFor(deckPath) ?? character.brain).difficulty?.Trim().ToLowerInvariant(),
    });
}
