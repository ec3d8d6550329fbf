/*
 * Builds a sandbox board from a seed, runs it in the engine and returns the first disagreement as
 * text. The constructor lays out the board; Play starts it and calls Step for each answer. Packets
 * come back through Receive, which keeps the latest prompt, feeds the client's state and, at the
 * first reload, compares the cards that were loaded with those that were wanted. The checks share
 * one fault field, which keeps the first fault and ends the loop.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Sandbox;
using Thimble;
using Card = Corvane3.Duel.ArcanSharp.Card;

namespace Corvane3.Tools.Lab;

/// <summary>
/// One random legal board of the current data folder. It goes through JSON and Lua into the engine, and is played out with random
/// answers and edits. A client's state follows it, and has to agree with the engine at every main-phase prompt.
/// </summary>
public sealed class RandomBoard : IDisposable
{
    private const int MaxAnswers = 50_000, MaxEdits = 40, PlacementTries = 120;

    /// <summary>Tokens come only from effects, and the rules have no Maximum Mode.</summary>
    private const Duel.ArcanSharp.CardType NotDealt = Duel.ArcanSharp.CardType.Token | Duel.ArcanSharp.CardType.Maximum;

    private readonly Random random;
    private readonly RandomPlayer player;
    private readonly Zephyro host;
    private readonly SandboxEdits edits;
    /// <summary>
    /// Sorted by id, so that a seed picks the same cards whatever order the dictionary has.
    /// </summary>
    private readonly List<Card> pool = [.. CardsManager._cards.Values.Where(card => !card.HasType(NotDealt)).OrderBy(card => card.Id)];
    private readonly DuelState client = new(new DuelSetup { inPuzzle = true, isFirst = true, condition = KelCore.Condition.Duel });
    private readonly SandboxScenario board;
    /// <summary>
    /// Holds one byte from the start, so that prompt[0] can be read before a prompt has come.
    /// </summary>
    private byte[] prompt = [0];
    private string? fault;
    private bool isLoaded;

    public RandomBoard(int seed)
    {
        random = new Random(seed);
        player = new RandomPlayer((uint)seed, new RulesCards(() => DataFolder.Current.GameData.Cards), [.. pool.Select(card => card.Id)]);
        host = new Zephyro(CardRules.Current(), Receive, problem => fault ??= problem);
        edits = new SandboxEdits(host);
        // The board is written to JSON and parsed again, so what is played and compared is the
        // board as saved. Receive reads it, so it has to be set before Play starts the host.
        board = SandboxScenario.Parse(Json.Write(LayOut()));
    }

    /// <summary>The edits that the engine took.</summary>
    public int Edits { get; private set; }

    private Card AnyCard => pool[random.Next(pool.Count)];

    /// <summary>
    /// The cast needs the enum's values to run from 0 without gaps.
    /// </summary>
    private SandboxZone AnyZone => (SandboxZone)random.Next(Enum.GetValues<SandboxZone>().Length);

    private bool Coin => random.Next(2) == 0;

    /// <summary>Plays to the end or to the first fault, and returns that.</summary>
    public string? Play()
    {
        try
        {
            if (!host.StartPuzzle(SandboxScenario.WriteLua(board), (uint)random.Next())) return fault ?? "the script was refused";
            // Receive sets this at the first ReloadField, which has to arrive before StartPuzzle
            // returns.
            if (!isLoaded) return "the field was not sent";
            for (var answers = 0; host.KSTR_CoreIdle && fault is null; answers++)
            {
                if (answers == MaxAnswers) return "the duel does not end";
                Step();
            }
            return fault;
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            // An exception counts as a fault of this board, so the caller can go on to the next
            // seed.
            return failure.ToString();
        }
    }

    public void Dispose() => host.Dispose();

    private SandboxScenario LayOut()
    {
        var laid = new SandboxScenario { name = "Random", firstPlayer = random.Next(2), attackFirstTurn = Coin };
        foreach (var side in (SandboxPlayerSpec[])[laid.you, laid.opponent])
            (side.lifePoints, side.startHand, side.drawCount, side.deckPadding) = (random.Next(1, 20_000), random.Next(4), random.Next(1, 4), random.Next(20));
        // From 0 to 119 tries. One that CanPlace refuses is dropped, so the board often has fewer
        // cards than tries.
        for (var tries = random.Next(PlacementTries); tries > 0; tries--)
        {
            // The random calls run in a fixed order, on which the board of a seed depends: adding
            // or moving one changes the boards of old seeds.
            var (owner, card, zone, slot) = (random.Next(2), AnyCard, AnyZone, random.Next(SandboxPlacement.MonsterSlots));
            if (zone == SandboxZone.Deck) slot %= 3;
            if (SandboxPlacement.CanPlace(laid, owner, card, zone, slot, out _))
                laid.For(owner).Add(card.Id, SandboxPlacement.Resolve(card, zone, slot, out var resolved), resolved, Coin && Coin, Coin);
        }
        return laid;
    }

    private void Step()
    {
        if ((GameMessage)prompt[0] == GameMessage.SelectIdleCmd)
        {
            // The comparison runs only when the audit finds nothing. Both wait for this prompt,
            // where the client's state has to match the engine.
            fault ??= new TableAudit(host.Duel!).FindFault(isIdle: true)
                ?? EngineComparison.Differences(client, host.Duel!, Viewer.Everything).FirstOrDefault();
            // The order matters: after 40 edits neither the coin nor the edit is tried. A refused
            // edit is not counted, and the prompt is then answered as usual.
            if (Edits < MaxEdits && Coin && Edit())
            {
                Edits++;
                edits.DeliverReload();

                // Otherwise an offer of the stale prompt is taken.
                if (Coin)
                {
                    host.Response(BitConverter.GetBytes(SandboxEdits.RedrawAnswer));
                    return;
                }
            }
        }
        host.Response(player.AnswerTo(prompt));
    }

    /// <summary>
    /// One edit in eight sets life points, from 0 to 11,999. The others add a card at a slot from
    /// -1 to 7, so some slots may not fit the zone and the edit may be refused.
    /// </summary>
    private bool Edit() => random.Next(8) == 0
        ? edits.SetLifePoints(random.Next(2), random.Next(12_000)).ok
        : edits.AddCard(random.Next(2), AnyCard.Id, AnyZone, random.Next(-1, 8), Coin && Coin, Coin).ok;

    private void Receive(ReadOnlySpan<byte> packet)
    {
        var package = Package.Parse(packet[1..]);
        // Kept without the packet's first byte, so that prompt[0] is the message kind. It is
        // copied because the span cannot outlive this call.
        if (package.Id.IsPrompt()) prompt = packet[1..].ToArray();
        if (package.Id == GameMessage.Retry) fault ??= $"an answer to {(GameMessage)prompt[0]} was refused";
        // Once there is a fault, ??= skips Apply as well, so the client's state no longer follows
        // the engine.
        fault ??= client.Apply(package).Problems.FirstOrDefault();
        // Only the first reload is compared with the board; later ones come after play and edits
        // have changed it.
        if (package.Id != GameMessage.ReloadField || isLoaded) return;
        isLoaded = true;
        for (var side = 0; side < 2; side++)
        {
            // Sorting makes the order irrelevant, but duplicates still count: two copies wanted
            // and one found is a fault.
            var (wanted, found) = (string.Join(", ", Expected(side).Order()), string.Join(", ", Loaded(side).Order()));
            if (wanted != found) fault ??= $"player {side} should have {wanted}, but has {found}";
        }
    }

    /// <summary>
    /// Each line has to match the text of Loaded to the letter. A face-down monster 100 in slot 2
    /// gives "100 MonsterZone 2 down True" in both; the last word is true for defence, which being
    /// face-down implies.
    /// </summary>
    private IEnumerable<string> Expected(int side)
    {
        var spec = board.For(side);
        yield return $"LP {spec.lifePoints}";
        for (var i = 0; i < spec.deckPadding; i++) yield return $"{spec.deckPaddingCode} Deck";
        foreach (var card in spec.cards)
        {
            var face = card.faceDown ? "down" : "up";
            // Zones without a case of their own give just their name, so those names have to be
            // spelled as in CardLocation.
            yield return $"{card.code} " + card.Zone() switch
            {
                SandboxZone.MonsterZone => $"MonsterZone {card.sequence} {face} {card.faceDown || card.defense}",
                SandboxZone.SpellTrapZone => $"SpellZone {card.sequence} {face}",
                SandboxZone.FieldZone => $"SpellZone 5 {face}",
                SandboxZone.PendulumZone => $"SpellZone {SandboxPlacement.SpellTrapForPendulum(card.sequence)} up",
                SandboxZone.XyzMaterial => $"under {card.sequence}",
                SandboxZone.Banish => $"Removed {face}",
                var pile => $"{pile}",
            };
        }
    }

    private List<string> Loaded(int side)
    {
        List<string> found = [$"LP {(side == 0 ? edits.LifePoints.Player0 : edits.LifePoints.Player1)}"];
        foreach (var location in EngineComparison.Locations)
        {
            var records = new MessageReader(host.Duel!.QueryCards(side, location, Query.Code | Query.Position | Query.OverlayCard));
            while (CardQuery.TryRead(ref records, out var card))
            {
                if (card.IsEmpty) continue;
                var (slot, face) = (card.Place.Sequence, (card.Place.Position & CardPosition.FaceDown) != 0 ? "down" : "up");
                // Materials are listed by the slot of the card that holds them, as Expected does
                // for XyzMaterial.
                foreach (var unit in card.Overlays) found.Add($"{unit} under {slot}");
                found.Add($"{card.Code} {location}" + location switch
                {
                    CardLocation.MonsterZone => $" {slot} {face} {(card.Place.Position & CardPosition.Defence) != 0}",
                    CardLocation.SpellZone => $" {slot} {face}",
                    CardLocation.Removed => $" {face}",
                    _ => "",
                });
            }
        }
        return found;
    }
}
