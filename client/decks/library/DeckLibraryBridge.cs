using System.Text.Json.Nodes;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>What the deck chooser of a page asks of the game. A null group is the root group.</summary>
public class DeckLibraryBridge(DeckLibraryReactUI view) : CommonBridge(view)
{
    public string ListGroupsJson() => Program.instance.DeckLists.Groups;

    public string ListDecksJson(string? group) => Program.instance.DeckLists.Decks(group ?? "");

    /// <summary>The deck's owner as {id, name, bio, difficulty, rank}, or null.</summary>
    public string GetOwnerJson(string deckPath) => CharacterJson(CharacterRegistry.ForDeck(deckPath), deckPath);

    /// <summary>The codes of up to three cards that stand for the deck, the middle one first.</summary>
    public string GetShowcaseJson(string deckPath) => Json.Compact(DeckArt.InPreview(DeckKey.Parse(deckPath)));

    public void InspectDeck(string? group, string deckName) => view.LeaveFor(() => DeckInspector.Inspect(view.parentServant, group, deckName));

    public void SetNestedView(bool nested) => view.SetNestedView(nested);

    /// <summary>Draws in a group or in all, avoiding the current deck. Null when there is none, which the player has been told.</summary>
    protected static DeckKey? DrawDeck(string? group, string currentPath)
    {
        if (DeckStore.TryRandomDeck(group, group == DeckStore.AllGroups, currentPath, out var pickedGroup, out var name)) return new DeckKey(pickedGroup, name);
        Notify.Problem(Loc.Text("No decks in that scope."));
        return null;
    }

    /// <summary>The deck of this path as a seat at the table shows it.</summary>
    protected static JsonObject SeatJson(string path)
    {
        var deck = DeckKey.Parse(path);
        var (deckCase, pickup) = DeckArt.Of(deck);
        var owner = deck.Exists ? CharacterRegistry.ForDeck(path) : null;
        return new JsonObject
        {
            ["path"] = path, ["group"] = deck.Group, ["name"] = deck.Name, ["deckCase"] = deckCase, ["valid"] = deck.Exists,
            ["characterId"] = owner?.id, ["characterName"] = owner?.DisplayName, ["pickup"] = new JsonArray([.. pickup]),
        };
    }

    protected static string CharacterJson(Character? character, string deckPath) => Json.Compact(character is null ? null : new
    {
        character.id,
        name = character.DisplayName,
        bio = character.DisplayBio,
        difficulty = character.StrengthWith(deckPath),
        rank = character.RankWith(deckPath),
    });
}
