using System.Globalization;
using Auton;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The list of AI opponents that play their own decks.</summary>
public sealed partial class SoloSelector
{
    public const int DEFAULT_CARD = 5990062;

    /// <summary>The opponents in the order of their file, which is read when somebody first asks.</summary>
    public IReadOnlyList<BotInfo> bots
    {
        get
        {
            if (field is null) LoadBots();
            return field!;
        }
        private set;
    }

    /// <summary>The opponent whom the page shows, or null if their deck is gone. Not all of them stand among the <see cref="bots"/>.</summary>
    public static BotInfo? SeatedBot
    {
        get
        {
            var path = SoloReactUI.AiSeatDeckPath;
            if (DeckStore.TryRead(DeckKey.Parse(path)) is not { } deck) return null;
            var bot = BotRoster.ForDeck(path);
            var character = CharacterRegistry.ById(bot.id);
            var difficulty = CultureInfo.InvariantCulture.TextInfo.ToTitleCase(character?.StrengthWith(path) ?? "");
            return new BotInfo(bot.displayName, bot.command, character?.DisplayBio ?? "", [difficulty], deck.Main.FirstOrDefault(DEFAULT_CARD));
        }
    }

    /// <summary>Reads the list of the interface's language, or the English one where there is none.</summary>
    public void LoadBots()
    {
        string[] lists = [$"{Program.PATH_LOCALES}{Language.GetConfig()}/bot.conf", $"{Program.PATH_LOCALES}en-US/bot.conf"];
        var path = Array.Find(lists, list => File.Exists(DataFolder.Current.PathOf(list)));
        if (path is null) Log.Warn("There is no list of AI opponents.");
        bots = path is null ? [] : [.. BotWrapper.ReadBots(path).Select(Describe)];
    }

    /// <inheritdoc cref="CommandOf"/>
    public AiCommand GetAutonCommand(int aiCode, string? diyDeck) => CommandOf(bots[aiCode], diyDeck);

    /// <summary>
    /// Returns the command that starts a bot; empty if the deck is missing, which the player has been told. A "Random" entry stands for any bot with that flag.
    /// </summary>
    private AiCommand CommandOf(BotInfo bot, string? diyDeck)
    {
        var command = bot.command;
        if (diyDeck is not null && !DeckKey.Parse(diyDeck).Exists)
        {
            Notify.Warn(Loc.Text("Pick a valid deck for both seats first."));
            return AiCommand.Empty;
        }
        var flagged = bots.Where(bot => bot.flags.Contains(command["Random"])).ToArray();
        if (flagged.Length > 0) return flagged[Frame.Random.Next(flagged.Length)].command;
        return diyDeck is null ? command : command.With("DeckFile", diyDeck);
    }

    private static BotInfo Describe(BotWrapper.BotInfo entry)
    {
        var command = AiCommand.Parse(entry.command);
        return new BotInfo(entry.name.TrimStart('!'), command, entry.desc, entry.flags, FirstCardOf(command["Deck"]));
    }

    private static int FirstCardOf(string? executor)
    {
        var path = $"Data/Auton/Decks/AI_{executor?.Replace(" ", "")}{Program.EXPANSION_ZDK}";
        try
        {
            return File.Exists(DataFolder.Current.PathOf(path)) && new Deck(path).Main is [var first, ..] ? first : DEFAULT_CARD;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} cannot be read: {failure.Message}");
            return DEFAULT_CARD;
        }
    }

    /// <param name="main0">The card shown for an entry that is no character's.</param>
    public sealed record BotInfo(string name, AiCommand command, string desc, string[] flags, int main0)
    {
        /// <summary>The character who has the entry's name and a picture.</summary>
        public Character? Character =>
            CharacterRegistry.All().FirstOrDefault(character => character.DisplayName == name && CharacterRegistry.HasArt(character.id));
    }
}
