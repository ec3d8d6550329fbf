/*
 * Runs a puzzle script in a duel on the managed engine, prints the table, and tries the solution
 * written in the script. Load has to come first: it plays up to the first decision, and Show and
 * PlaySolution go on from there. Resume drives the engine for both Load and PlaySolution, while
 * Hear picks the latest prompt and the winner out of the messages and leaves them in fields.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>A puzzle on a table of its own. Its solution stands in the script, in comments that begin with "-- >".</summary>
internal sealed class Puzzle : IDisposable
{
    private const string SolutionLine = "-- >";
    private const string Script = "Puzzle/this.lua";

    private static readonly (CardLocation Place, string Name)[] Places =
    [
        (CardLocation.MonsterZone, "field"), (CardLocation.SpellZone, "spells"), (CardLocation.Hand, "hand"), (CardLocation.Grave, "graveyard"),
        (CardLocation.Removed, "banished"), (CardLocation.Extra, "extra deck"), (CardLocation.Deck, "deck"),
    ];

    private readonly string file;
    private readonly DataFolder data;
    private readonly TextWriter output;
    private readonly ManagedEngine engine;
    private readonly IRulesDuel duel;
    /// <summary>
    /// The latest prompt, with the message kind in its first byte. It is empty until Hear meets
    /// one, so it is read only while the duel is asking.
    /// </summary>
    private byte[] prompt = [];
    /// <summary>
    /// Stays -1 while nobody has won; Resume stops once it is 0 or more.
    /// </summary>
    private int winner = -1;

    public Puzzle(string file, DataFolder data, TextWriter output)
    {
        (this.file, this.data, this.output) = (file, data, output);
        engine = new ManagedEngine(new RulesCards(() => data.GameData.Cards), new WithPuzzle(file, new RulesScripts(() => data)));
        duel = engine.CreateDuel(1);
        // Set before a script is loaded, so that problems in Load are printed too.
        duel.Problem = output.WriteLine;
    }

    /// <summary>False when the script fails; what is wrong is told.</summary>
    public bool Load()
    {
        // The script has to run before the start, and the deck is not shuffled, so the order the
        // script gave it holds.
        if (!duel.LoadScript(Script)) return false;
        duel.Start(DuelOptions.NoDeckShuffle);
        Resume(null);
        return true;
    }

    public void Show()
    {
        for (var player = 1; player >= 0; player--)
        {
            output.WriteLine(player == 0 ? "You" : "Your opponent");
            foreach (var (place, name) in Places)
                if (Describe(player, place) is { Length: > 0 } cards) output.WriteLine($"  {name}: {cards}");
        }
    }

    /// <summary>Whether it wins.</summary>
    public bool PlaySolution()
    {
        var player = new ScriptedPlayer(NameOf, name => data.GameData.Cards.Cards.Values.First(card => card.Name == name).Id);
        // The mark has to stand in the first column: "-- > Attack" prints "Attack" and queues "
        // Attack", while an indented line is skipped.
        foreach (var line in File.ReadLines(file).Where(line => line.StartsWith(SolutionLine, StringComparison.Ordinal)))
        {
            output.WriteLine(line[SolutionLine.Length..].Trim());
            player.Enqueue(line[SolutionLine.Length..]);
        }
        // A prompt without a fitting answer ends the attempt, not the program: the winner is still
        // -1, so the verdict below is a failure.
        try { Resume(player); }
        catch (NoAnswerException wrong) { output.WriteLine(wrong.Message); }
        output.WriteLine(winner == 0 ? "Solved." : "This does not solve it.");
        return winner == 0;
    }

    public void Dispose()
    {
        duel.Dispose();
        engine.Dispose();
    }

    /// <summary>Plays until the duel ends, or a player has to decide without a given line.</summary>
    private void Resume(ScriptedPlayer? player)
    {
        while (true)
        {
            if (duel.Status == DuelStatus.Asking)
            {
                // Without a player the first prompt ends the run, as in Load. A player whose lines
                // are used up stops only at an idle or battle command; other prompts still go to
                // AnswerTo.
                if (player is null || (player.IsEmpty && (GameMessage)prompt[0] is GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd)) return;
                duel.Answer(player.AnswerTo(prompt));
            }
            // The whole batch is heard before the winner is checked, so hints that come with the
            // win are printed as well.
            duel.Process();
            foreach (var message in new MessageBatch(duel.TakeMessages())) Hear(message);
            if (winner >= 0) return;
        }
    }

    private void Hear(ReadOnlySpan<byte> message)
    {
        var body = new MessageReader(message[1..]);
        var kind = (GameMessage)message[0];
        // Copied, because a span cannot be kept in a field and the answer is given only in a later
        // round.
        if (kind.IsPrompt()) prompt = message.ToArray();
        if (kind == GameMessage.Win) winner = Win.Read(ref body).Winner;
        if (kind == GameMessage.ShowHint) output.WriteLine(ShowHint.Read(ref body).ToString());
    }

    private string Describe(int player, CardLocation place)
    {
        var records = new MessageReader(duel.QueryCards(player, place, Query.Code | Query.Position));
        var cards = new List<string>();
        while (records.Left > 0)
        {
            var card = CardQuery.Read(ref records);
            if (card.IsEmpty) continue;
            // Only cards on the field are marked as set; a face-down banished card shows just its
            // name.
            var isSet = (place & CardLocation.Onfield) != 0 && card.Place.IsFaceDown;
            cards.Add(isSet ? $"{NameOf(card.Code)} (set)" : NameOf(card.Code));
        }
        return string.Join("; ", cards);
    }

    private string NameOf(int code) => data.GameData.Cards.Find(code)?.Name ?? $"card {code}";

    /// <summary>Puts the puzzle's file among the scripts, wherever it lies.</summary>
    private sealed class WithPuzzle(string file, IScriptSource others) : IScriptSource
    {
        public int Version => others.Version;

        public byte[]? Read(string name) => name == Script ? File.ReadAllBytes(file) : others.Read(name);
    }
}
