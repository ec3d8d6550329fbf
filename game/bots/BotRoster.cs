using Kestrel.Characters;

namespace Corvane3;

/// <summary>Says which AI plays a deck of the library. Owners are known once <see cref="CharacterRegistry.Loaded"/> has completed.</summary>
public static class BotRoster
{
    /// <summary>Reserved: a character of this id is the default bot's own.</summary>
    public const string DefaultId = "auton";

    /// <summary>The executor that plays any deck.</summary>
    private const string AnyDeck = BrainConfig.DefaultExecutor;

    public static BotDef Default => Bot(DefaultId, CharacterRegistry.ById(DefaultId)?.DisplayName ?? "Auton", AnyDeck);

    /// <summary>The deck's owner with its brain for this deck, else the default bot.</summary>
    public static BotDef ForDeck(string deckPath)
    {
        if (CharacterRegistry.ForDeck(deckPath) is not { } owner || owner.id.Equals(DefaultId, StringComparison.OrdinalIgnoreCase)) return Default;
        return Bot(owner.id, owner.DisplayName, (owner.BrainFor(deckPath) ?? owner.brain).executor);
    }

    /// <summary>Returns the command that starts a bot. With an empty path it plays its executor's own deck.</summary>
    public static AiCommand CommandFor(BotDef bot, string deckPath, string? seatName = null)
    {
        if (bot.command.IsEmpty) return bot.command;
        var command = seatName is null ? bot.command : bot.command.With("Name", seatName);
        return deckPath == "" ? command : command.With("DeckFile", deckPath);
    }

    private static BotDef Bot(string id, string name, string? executor) =>
        new(id, name, AiCommand.Empty.With("Name", name).With("Deck", string.IsNullOrEmpty(executor) ? AnyDeck : executor).With("Dialog", id));
}
