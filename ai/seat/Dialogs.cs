using System.Text.Json;

namespace Auton.Game.AI;

/// <summary>The chat lines of a seat. An empty line in a dialog file makes the seat stay silent now and then.</summary>
public sealed class Dialogs
{
    private const string UnnamedMonster = "monster";
    private const string WholeDeck = "DECK";

    private static readonly string[] Sorry = ["Sorry, an error occurs."];
    private static readonly string[] DeckSorry = ["Deck illegal. Please check the database of your Zephyro and Auton."];

    private readonly GameClient _game;
    private readonly DialogsData lines;
    private readonly Dictionary<string[], int> lastOf = [];

    public Dialogs(GameClient game)
    {
        _game = game;
        lines = Read(game.Dialog);
    }

    public void SendWelcome() => Say(lines.Welcome);

    public void SendDuelStart() => Say(lines.DuelStart);

    public void SendNewTurn() => Say(lines.NewTurn);

    public void SendEndTurn() => Say(lines.EndTurn);

    public void SendDirectAttack(string? attacker) => Say(lines.DirectAttack, attacker);

    public void SendAttack(string? attacker, string defender) =>
        Say(lines.Attack, attacker, defender == UnnamedMonster ? lines.FacedownMonsterName : defender);

    public void SendOnDirectAttack(string? attacker) =>
        Say(lines.OnDirectAttack, string.IsNullOrEmpty(attacker) ? lines.FacedownMonsterName : attacker);

    public void SendActivate(string? spell) => Say(lines.Activate, spell);

    public void SendSummon(string? monster) => Say(lines.Summon, monster);

    public void SendSetMonster() => Say(lines.SetMonster);

    public void SendChaining(string? card) => Say(lines.Chaining, card);

    public void SendSurrender() => Say(lines.Surrender);

    public void SendCustomChat(int index, params object?[] opts)
    {
        if (_game.Chats && lines.Custom is { } custom && index >= 0 && index < custom.Length) Send(custom[index], opts);
    }

    /// <summary>Apologizes in the chat, even if the chat is off.</summary>
    public void SendSorry() => SayAnyway(Sorry);

    /// <summary>Says in the chat that the deck was refused because of this card, even if the chat is off.</summary>
    public void SendDeckSorry(string card) => SayAnyway(card == WholeDeck ? DeckSorry : lines.DeckError, card);

    private void Say(string[]? choice, params object?[] args)
    {
        if (_game.Chats) SayAnyway(choice, args);
    }

    private void SayAnyway(string[]? choice, params object?[] args)
    {
        if (choice is { Length: > 0 }) Send(choice[Choose(choice)], args);
    }

    /// <summary>Takes any line but the last, so that nobody repeats himself at once.</summary>
    private int Choose(string[] choice) => lastOf[choice] = lastOf.TryGetValue(choice, out var last) && choice.Length > 1
        ? (last + 1 + _game.Chance.Chat.Next(choice.Length - 1)) % choice.Length
        : _game.Chance.Chat.Next(choice.Length);

    private void Send(string line, object?[] args)
    {
        try
        {
            var text = string.Format(line, args);
            if (line.StartsWith('{') && text.Length > 0) text = char.ToUpperInvariant(text[0]) + text[1..]; // a face-down monster has no proper name
            if (text.Length > 0) _game.Chat(text);
        }
        catch (FormatException)
        {
            Logger.WriteErrorLine($"The line \"{line}\" of the dialog \"{_game.Dialog}\" has a placeholder too many.");
        }
    }

    private static DialogsData Read(string name)
    {
        try
        {
            using var file = Program.ReadFile("Dialogs", name, "json");
            return JsonSerializer.Deserialize<DialogsData>(file) ?? new DialogsData();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            throw new DialogsException(name, failure);
        }
    }
}
