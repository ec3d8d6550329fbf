/*
 * Turns a run of messages into lines of text. The public Tell splits the run and indents, Describe
 * picks the wording by message id, and the private Tell overloads also bring the state up to date.
 * That state is the cards by place, the monsters' last values, life points, chain links and the
 * turn number. Many messages give only a place or an amount, so their wording rests on the
 * messages before them. Nothing is reset between calls, so each duel needs a new teller, fed from
 * its start.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>Puts the unmasked messages of a duel into words: one line for each event, in their order. What a link or a battle does stands below it.</summary>
internal sealed class DuelTeller(Func<int, string> nameOf, IReadOnlyList<string> players)
{
    /// <summary>
    /// A card's text number is its code times 16 plus the number of the text: 160003 is text 3 of
    /// card 10000. Below 10000 there is no card to name.
    /// </summary>
    private const int FirstCardText = 10000, TextsPerCard = 16;

    private readonly CardTrace cards = new();
    private readonly ValueTrace values = new();
    /// <summary>
    /// Indexed by player, and kept here because damage and cost messages give only the amount.
    /// </summary>
    private readonly int[] life = new int[2];
    /// <summary>
    /// From link number to heading; a later chain overwrites the numbers it uses again.
    /// </summary>
    private readonly Dictionary<int, string> links = [];
    private int turn;

    /// <param name="messages">Each with its length in front.</param>
    public List<string> Tell(ReadOnlySpan<byte> messages)
    {
        var from = new MessageReader(messages);
        var (lines, fight, link) = (new List<string>(), "", "");
        while (from.Left > 0)
        {
            // The inner call reads the length first, then Take cuts out that many bytes, as
            // DuelAccount writes them.
            var message = from.Take(from.Int());
            var id = (GameMessage)message[0];
            // Closing messages take the indent away before their line is added, and opening ones
            // set it afterwards, so that a heading stands outside what it heads. A link resolving
            // within a damage step is indented by both, four spaces in all.
            if (id == GameMessage.ChainSolved) link = "";
            if (id == GameMessage.DamageStepEnd) fight = "";
            // Describe has to run for every message, also where it returns null, because it keeps
            // the traces up to date.
            if (Describe(id, message) is { } line) lines.Add(fight + link + line);
            if (id == GameMessage.ChainSolving) link = "  ";
            if (id == GameMessage.DamageStepStart) fight = "  ";
        }
        return lines;
    }

    private string? Describe(GameMessage id, ReadOnlySpan<byte> message)
    {
        // The first byte is the id, which the Read methods do not expect.
        var body = new MessageReader(message[1..]);
        switch (id)
        {
            case GameMessage.Start: return Begin(Start.Read(ref body));
            // Counted here, starting from 0, so the first such message gives turn 1.
            case GameMessage.NewTurn: return $"--- turn {++turn} of {players[NewTurn.Read(ref body).Player]}";
            case GameMessage.NewPhase: return $"phase {NewPhase.Read(ref body).Phase}";
            case GameMessage.Win: return End(Win.Read(ref body));
            case GameMessage.TagSwap: return $"the partner takes over for {players[TagSwap.Read(ref body).Player]}";

            case GameMessage.Draw: return Tell(Draw.Read(ref body));
            case GameMessage.Move: return Tell(Move.Read(ref body));
            case GameMessage.Swap: return Tell(Swap.Read(ref body));
            // A pattern with "is var" matches whatever was read; here and below it only gives the
            // message a name, so that it can be used more than once.
            case GameMessage.PosChange when PosChange.Read(ref body) is var turned:
                return $"{NameAt(turned.Place)} turns from {turned.Place.Position} to {turned.Position}";
            case GameMessage.UpdateData: return Tell(UpdateData.Read(ref body));
            case GameMessage.ShuffleSetCard: return Tell(ShuffleSetCard.Read(ref body));
            case GameMessage.SwapGraveDeck: return Tell(SwapGraveDeck.Read(ref body));
            case GameMessage.ReverseDeck: return "both decks are turned over";
            case GameMessage.FieldDisabled: return $"closed zones: {ZoneNames(FieldDisabled.Read(ref body).Zones)}";
            case GameMessage.ConfirmCards: return Tell(ConfirmCards.Read(ref body));
            case GameMessage.ConfirmDecktop: return Tell(ConfirmDecktop.Read(ref body));

            case GameMessage.Summoning: return $"declared: the summon of {nameOf(Summoning.Read(ref body).Code)}";
            case GameMessage.SpSummoning: return $"declared: the special summon of {nameOf(SpSummoning.Read(ref body).Code)}";
            case GameMessage.FlipSummoning: return $"declared: the flip summon of {nameOf(FlipSummoning.Read(ref body).Code)}";
            case GameMessage.Summoned or GameMessage.SpSummoned or GameMessage.FlipSummoned: return "summoned";

            case GameMessage.Chaining: return Tell(Chaining.Read(ref body));
            case GameMessage.BecomeTarget: return $"targets: {Names(BecomeTarget.Read(ref body).Cards)}";
            case GameMessage.RandomSelected: return $"chosen by chance: {Names(RandomSelected.Read(ref body).Cards)}";
            // The heading was stored when the link was activated. A number that was never
            // announced leaves just the colon.
            case GameMessage.ChainSolving: return $"{links.GetValueOrDefault(ChainSolving.Read(ref body).Link)}:";
            case GameMessage.ChainNegated: return "its activation was negated";
            case GameMessage.ChainDisabled: return "its effect is negated";
            case GameMessage.Hint: return Tell(Hint.Read(ref body));
            case GameMessage.TossCoin: return $"coins: {string.Join(", ", TossCoin.Read(ref body).Results.ToArray())}";
            case GameMessage.TossDice: return $"dice: {string.Join(", ", TossDice.Read(ref body).Results.ToArray())}";

            // Change adds its amount, so losses go in as negative numbers.
            case GameMessage.Damage when Damage.Read(ref body) is var damage: return Change(damage.Player, "takes", -damage.Amount);
            case GameMessage.PayLpCost when PayLpCost.Read(ref body) is var cost: return Change(cost.Player, "pays", -cost.Amount);
            case GameMessage.Recover when Recover.Read(ref body) is var gain: return Change(gain.Player, "gains", gain.Amount);
            // This message brings the new total, so the change is worked out: from 8000 to a total
            // of 5000 it is -3000, told as "changes by 3000: 5000 left".
            case GameMessage.LpUpdate when LpUpdate.Read(ref body) is var set: return Change(set.Player, "changes by", set.Total - life[set.Player]);

            case GameMessage.Equip when Equip.Read(ref body) is var equip: return $"{NameAt(equip.Card)} equips {NameAt(equip.Target)}";
            case GameMessage.Unequip: return $"{NameAt(Unequip.Read(ref body).Card)} equips nothing any more";
            case GameMessage.CardTarget when CardTarget.Read(ref body) is var bond: return $"{NameAt(bond.Card)} holds {NameAt(bond.Target)}";
            case GameMessage.CancelTarget when CancelTarget.Read(ref body) is var bond: return $"{NameAt(bond.Card)} lets go of {NameAt(bond.Target)}";
            case GameMessage.AddCounter when AddCounter.Read(ref body) is var more:
                return $"{NameAt(more.Card)} gets {more.Count} counters ({more.Type:X})";
            case GameMessage.RemoveCounter when RemoveCounter.Read(ref body) is var lost:
                return $"{NameAt(lost.Card)} loses {lost.Count} counters ({lost.Type:X})";

            case GameMessage.Attack when Attack.Read(ref body) is var attack:
                // An attack without a target goes at the other player, whose index is 1 minus the
                // attacker's.
                return $"{NameAt(attack.Attacker)} attacks {(attack.Target.IsNowhere ? players[1 - attack.Attacker.Controller] : NameAt(attack.Target))}";
            case GameMessage.AttackDisabled: return "the attack is called off";
            case GameMessage.DamageStepStart: return "damage step:";
            case GameMessage.Battle when Battle.Read(ref body) is var battle:
                return $"{Strength(battle.Attacker)} against {(battle.Target.Place.IsNowhere ? "the player" : Strength(battle.Target))}";

            case GameMessage.SelectEffectYn when SelectEffectYn.Read(ref body) is var offer:
                return $"{players[offer.Player]} is asked whether to use {nameOf(offer.Code)}";
            case GameMessage.SelectYesNo when SelectYesNo.Read(ref body) is var question:
                return $"{players[question.Player]} is asked yes or no{About(question.Description)}";
            case GameMessage.SelectOption: return Tell(SelectOption.Read(ref body));

            // Prompts without wording of their own show their id, except the routine ones; other
            // messages give no line. AskedPlayer gets the whole message with its id, not the body.
            default: return id.IsPrompt() && !IsRoutine(id) ? $"{players[GameMessages.AskedPlayer(message)]} is asked {id}" : null;
        }
    }

    /// <summary>What players are asked all the time tells nothing that the next events do not show.</summary>
    private static bool IsRoutine(GameMessage prompt) =>
        prompt is GameMessage.SelectChain or GameMessage.SelectPlace or GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd;

    /// <summary>
    /// Later life changes start from these totals, so this must come before them.
    /// </summary>
    private string Begin(Start start)
    {
        (life[0], life[1]) = (start.LifePoints0, start.LifePoints1);
        return $"{players[0]} ({life[0]}) and {players[1]} ({life[1]}) begin";
    }

    /// <summary>
    /// A winner outside the list means a draw: with two players, index 2 gives "nobody wins".
    /// </summary>
    private string End(Win win) => $"{(win.Winner < players.Count ? $"{players[win.Winner]} wins" : "nobody wins")} ({(WinReason)win.Reason})";

    private string Tell(Draw draw) => $"{players[draw.Player]} draws {Names(draw.Cards)}";

    private string Tell(Move move)
    {
        // The line takes its name from the message itself; the trace is moved for the lines that
        // follow.
        cards.Follow(move);
        // The next update then compares the monster in that zone with its base values, not with
        // those of an earlier one.
        values.Forget(move);
        return $"{nameOf(move.Code)}: {Describe(move.From)} -> {Describe(move.To)} ({(MoveReason)move.Reason})";
    }

    private string? Tell(UpdateData update)
    {
        var changes = values.Follow(update);
        // An update without changes gives null and so no line, since updates also come when all is
        // as before.
        return changes.Count == 0 ? null : string.Join("; ", changes.Select(change => $"{NameAt(change.Place)}: {change.What}"));
    }

    private string Tell(Swap swap)
    {
        cards.Follow(swap);
        return $"{nameOf(swap.FirstCode)} and {nameOf(swap.SecondCode)} change places";
    }

    private string Tell(ShuffleSetCard mixed)
    {
        // Must come before Names, which looks the cards up at their new places.
        cards.Follow(mixed);
        return $"mixed: {Names(mixed.After)}";
    }

    private string Tell(SwapGraveDeck swap)
    {
        cards.Follow(swap);
        return $"{players[swap.Player]}'s deck and graveyard change places";
    }

    private string Tell(ConfirmCards shown) => $"{players[shown.Player]} sees {Names(shown.Cards)}";

    private string Tell(ConfirmDecktop top) => $"the top of {players[top.Player]}'s deck: {Names(top.Cards)}";

    private string Tell(Chaining link)
    {
        // Kept for ChainSolving, which brings only the number of the link.
        links[link.Link] = $"link {link.Link}, {nameOf(link.Code)}";
        return $"link {link.Link}: {players[link.Player]} uses {nameOf(link.Code)} ({Describe(link.ActivatedFrom)})";
    }

    /// <summary>
    /// Only declarations are told; other hints give no line.
    /// </summary>
    private string? Tell(Hint hint) => hint.Type switch
    {
        HintKind.Race => $"{players[hint.Player]} declares {(CardRace)hint.Data}",
        HintKind.Attribute => $"{players[hint.Player]} declares {(CardAttribute)hint.Data}",
        HintKind.Code => $"{players[hint.Player]} declares {nameOf(hint.Data)}",
        HintKind.Number => $"{players[hint.Player]} declares {hint.Data}",
        _ => null,
    };

    /// <summary>
    /// Only the first option is looked up for the card, and an empty list must not be indexed.
    /// </summary>
    private string Tell(SelectOption prompt) =>
        $"{players[prompt.Player]} is asked for 1 of {prompt.Options.Length} options{(prompt.Options.IsEmpty ? "" : About(prompt.Options[0]))}";

    /// <summary>The card whose text it is. Small numbers are the system's own texts.</summary>
    private string About(int text) => text < FirstCardText ? $" (text {text})" : $" ({nameOf(text / TextsPerCard)}, text {text % TextsPerCard})";

    private string ZoneNames(int zones)
    {
        var names = new List<string>();
        // Each player has 16 bits, the lower 8 for monster zones and the upper 8 for spell zones.
        // Bit 18 gives 18 / 16 = 1, 18 % 16 = 2 and 18 % 8 = 2: monster zone 2 of the second
        // player.
        for (var bit = 0; bit < 32; bit++)
            if ((zones >> bit & 1) != 0) names.Add($"{players[bit / 16]}'s {(bit % 16 < 8 ? CardLocation.MonsterZone : CardLocation.SpellZone)} {bit % 8}");
        return names.Count == 0 ? "none" : string.Join(", ", names);
    }

    private string Change(int player, string how, int amount)
    {
        // Life stops at 0, while the line still tells the full amount: 800 damage at 500 life
        // reads "takes 800: 0 left".
        life[player] = Math.Max(0, life[player] + amount);
        return $"{players[player]} {how} {Math.Abs(amount)}: {life[player]} left";
    }

    /// <summary>
    /// A code may carry the Draw.Shown mark, which has to go before the name is looked up.
    /// </summary>
    private string Names(ReadOnlySpan<int> codes) => string.Join("; ", codes.ToArray().Select(code => nameOf(code & ~Draw.Shown)));

    private string Names(ReadOnlySpan<ListedCard> listed) => string.Join("; ", listed.ToArray().Select(card => nameOf(card.Code)));

    private string Names(ReadOnlySpan<CardPlace> places) => string.Join("; ", places.ToArray().Select(NameAt));

    /// <summary>
    /// A code of 0 is a card that the trace does not know, told simply as "card".
    /// </summary>
    private string NameAt(CardPlace place) => $"{OwnerOf(place)} {(cards.CodeAt(place) is not 0 and var code ? nameOf(code) : "card")}";

    private string Strength(Fighter fighter)
    {
        // The value that counts depends on the position: any attack position shows ATK, any other
        // DEF, as in "(1800 ATK, loses)".
        var strength = (fighter.Place.Position & CardPosition.Attack) != 0 ? $"{fighter.Attack} ATK" : $"{fighter.Defence} DEF";
        return $"{NameAt(fighter.Place)} ({strength}{(fighter.Destroyed != 0 ? ", loses" : "")})";
    }

    private string Describe(CardPlace place)
    {
        if (place.IsNowhere) return "nowhere";
        if (place.IsOverlay) return "material";
        // The number matters only on the field; in a hand or pile it is left out.
        var zone = place.IsIn(CardLocation.Onfield) ? $" {place.Sequence}" : "";
        // Face-up attack is taken as the usual position and goes unsaid, so only others are named.
        var position = !place.IsIn(CardLocation.Onfield) || place.Position == CardPosition.FaceUpAttack ? "" : $" {place.Position}";
        return $"{OwnerOf(place)} {place.Location}{zone}{position}";
    }

    /// <summary>
    /// Goes by who controls the place, which need not be the player whose deck the card came from.
    /// </summary>
    private string OwnerOf(CardPlace place) => $"{players[place.Controller]}'s";
}
