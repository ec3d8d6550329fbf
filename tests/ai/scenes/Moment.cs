using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules.Messages;
using Kestrel.Bot;
using static Corvane3.Duel.ArcanSharp.CardDeeds;
using Move = Kestrel.Bot.Move;

namespace Corvane3.Tests.Ai;

/// <summary>
/// A written moment of a duel, and what speaks against a move in it. The move is the card that it is made with, such as "spell: draw 1 card.",
/// "summon 2400 L6", or "field A49568943" for another print of that card. The moment names cards by their attack, as in "my 1500, 600/2200d; their 1700s;
/// hand 1400 tuner L2; lp 1000". It is the first main phase of the player's second turn, unless words such as "turn 1", "main2" or "theirs" say otherwise:
/// <see cref="Table.Read"/> has them all.
/// </summary>
internal static partial class Moment
{
    /// <summary>The card that the move is made with.</summary>
    private const int Moved = 9;

    private const int FirstSpell = 10;

    private static readonly Dictionary<string, MoveKind> Verbs = new()
    {
        ["summon"] = MoveKind.Summon, ["special"] = MoveKind.SpecialSummon, ["set"] = MoveKind.SetMonster, ["attack"] = MoveKind.Attack,
    };

    private static readonly Dictionary<string, CardType> Kinds = new()
    {
        ["spell"] = CardType.Spell, ["trap"] = CardType.Trap, ["equip"] = CardType.Spell | CardType.Equip, ["field"] = CardType.Spell | CardType.Field,
        ["lasting"] = CardType.Spell | CardType.Continuous, ["scale"] = CardType.Monster | CardType.Pendulum, ["tuner"] = CardType.Monster | CardType.Tuner,
        ["flip"] = CardType.Monster | CardType.Flip, ["fusion"] = CardType.Monster | CardType.Fusion, ["link"] = CardType.Monster | CardType.Link,
        ["synchro"] = CardType.Monster | CardType.Synchro, ["ritual"] = CardType.Monster | CardType.Ritual, ["effect"] = CardType.Monster | CardType.Effect,
        ["xyz"] = CardType.Monster | CardType.Xyz, ["spirit"] = CardType.Monster | CardType.Spirit, ["token"] = CardType.Monster | CardType.Token,
    };

    private static readonly Dictionary<string, long> Deeds = new()
    {
        ["breaks"] = DestroysMonsters, ["clears"] = DestroysSpells, ["gives"] = Draws, ["hurts"] = Damages, ["brings"] = SpecialSummons,
        ["returns"] = ReturnsToHand,
    };

    /// <summary>The name of the first objection to the move, or "" if there is none. "!" stands behind it if the move could only hurt its player.</summary>
    /// <param name="rules">What the player's character knows about the cards. The moved card is 9.</param>
    public static string Objection(string move, string moment, BrainRules? rules = null) => Ask(move, moment, rules,
        (outlook, asked) => (outlook.ObjectionTo(asked)?.By.Name ?? "") + (outlook.IsHarmful(asked) ? "!" : ""));

    /// <summary>What a summon is worth, or else what the player would lose with the card.</summary>
    public static float Worth(string move, string moment) => Ask(move, moment, null, (outlook, asked) => asked.Kind switch
    {
        MoveKind.Summon => outlook.SummonScore(asked.Card).Score,
        MoveKind.SpecialSummon => outlook.SpSummonScore(asked.Card).Score,
        _ => outlook.OwnCardValue(asked.Card),
    });

    /// <summary>The code of the monster that the modelled effect of 9 is best used on.</summary>
    public static int? Target(string move, string moment, BrainRules rules) =>
        Ask(move, moment, rules, (outlook, asked) => outlook.PlanOf(asked)?.Target?.Id);

    private static T Ask<T>(string move, string moment, BrainRules? rules, Func<Outlook, Move, T> question)
    {
        var words = move.Split(':')[0];
        var kind = Verbs.GetValueOrDefault(words.Split(' ')[0], MoveKind.Activate);
        var table = new Table();
        table.Add(Moved, words, move.Contains(':') ? move[(move.IndexOf(':') + 1)..].Trim() : "");
        foreach (var part in moment.Split("; ", StringSplitOptions.RemoveEmptyEntries)) table.Read(part);
        return table.Ask(kind, rules, question);
    }

    private static bool IsKnown(string word) => Verbs.ContainsKey(word) || Kinds.ContainsKey(word) || Deeds.ContainsKey(word) || Values().IsMatch(word)
        || (word[0] is 'L' or 'S' or 'A' && int.TryParse(word[1..], out _));

    [GeneratedRegex(@"^(\d+)(?:/(\d+))?([ds]?)\b")]
    private static partial Regex Values();

    private sealed class Table
    {
        private const int FieldZone = 5;

        private static readonly CardPlace TakenZone = new(0, CardLocation.MonsterZone, 4, CardPosition.FaceUpAttack);

        private readonly Dictionary<int, NamedCard> cards = [];
        private readonly List<SceneCard> lying = [];
        private readonly List<int> offered = [], turnable = [];
        private (int Own, int Enemy) life = (8000, 8000), decks = (40, 40);
        private (int Turn, int Player, DuelPhase Phase) time = (3, 0, DuelPhase.Main1);
        private (int Attacker, int Target)? fight;
        private int? link;
        private int? coming;
        private bool isAimedAt;
        private int bearer;
        private int marked;
        private int? taken;
        private int? effect;
        private CardLocation place = CardLocation.Hand;
        private int spells = FirstSpell;

        public void Add(int code, string words, string text = "")
        {
            var parts = words.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (Array.Find(parts, word => !IsKnown(word)) is { } unknown) throw new ArgumentException($"A moment has no word \"{unknown}\".");
            var type = parts.Select(word => Kinds.GetValueOrDefault(word)).Aggregate((one, other) => one | other);
            if ((type & (CardType.Spell | CardType.Trap)) == 0) type |= CardType.Monster;
            var level = parts.FirstOrDefault(word => word[0] == 'L' && word.Length < 4) is { } named ? int.Parse(named[1..]) : 4;
            var values = parts.Select(word => Values().Match(word)).FirstOrDefault(match => match.Success);
            var attack = values is null ? 1000 : int.Parse(values.Groups[1].Value);
            var defense = values?.Groups[2] is { Success: true } second ? int.Parse(second.Value) : 1000;
            if (text == "" && (type & CardType.Link) != 0) text = "2 monsters\n";
            var scale = parts.FirstOrDefault(word => word[0] == 'S' && word.Length < 4) is { } side ? int.Parse(side[1..]) : 0;
            var alias = parts.FirstOrDefault(word => word[0] == 'A') is { } other ? int.Parse(other[1..]) : 0;
            var category = parts.Sum(word => Deeds.GetValueOrDefault(word));
            cards[code] = SceneCards.Make(code, type, level, attack, defense, text: text, scale: scale, alias: alias, category: category);
        }

        public void Read(string part)
        {
            var words = part.Split(' ');
            switch (words[0])
            {
                case "lp": life.Own = int.Parse(words[1]); break;
                case "deck": decks.Own = int.Parse(words[1]); break;
                case "turn": time.Turn = int.Parse(words[1]); break;
                case "main2": time.Phase = DuelPhase.Main2; break;
                case "standby": time.Phase = DuelPhase.Standby; break;
                case "end": time.Phase = DuelPhase.End; break;
                case "theirs": time.Player = 1; break;
                case "on": place = words[1] switch { "field" => CardLocation.MonsterZone, "grave" => CardLocation.Grave, _ => CardLocation.SpellZone }; break;
                case "fight": (time.Phase, fight) = (DuelPhase.BattleStart, (int.Parse(words[1]), words.Length > 2 ? int.Parse(words[2]) : 0)); break;
                case "worn": bearer = int.Parse(words[1]); break;
                case "taken": taken = int.Parse(words[1]); break;
                case "effect": effect = int.Parse(words[1]); break;
                case "counter": marked = int.Parse(words[1]); break;
                case "link": link = int.Parse(words[1]); break;
                case "aimed": isAimedAt = true; break;
                case "comes": coming = int.Parse(words[1]); break;
                case "turnable": turnable.Add(int.Parse(words[1])); break;
                case "offered": offered.Add(words[1] == "same" ? Moved : int.Parse(words[1])); break;
                case "their" when words[1] == "lp": life.Enemy = int.Parse(words[2]); break;
                case "their" when words[1] == "deck": decks.Enemy = int.Parse(words[2]); break;
                default: Lay(part); break;
            }
        }

        /// <summary>The first word, or the first two, say where the cards lie.</summary>
        private void Lay(string part)
        {
            var player = part.StartsWith("their", StringComparison.Ordinal) ? 1 : 0;
            var rest = part.Replace("their ", "").Replace("my ", "");
            var (location, list) = rest.Split(' ')[0] switch
            {
                "hand" => (CardLocation.Hand, rest[5..]),
                "grave" => (CardLocation.Grave, rest[6..]),
                "extra" => (CardLocation.Extra, rest[6..]),
                "cards" or "place" => (CardLocation.SpellZone, rest[6..]),
                _ => (CardLocation.MonsterZone, rest),
            };
            foreach (var card in list.Split(", "))
            {
                var (words, text) = card.Split(": ", 2) is [var name, var said] ? (name, said) : (card, "");
                var values = Values().Match(words);
                var code = values.Success ? int.Parse(values.Groups[1].Value) : spells++;
                if (words == "same") code = Moved;
                else Add(code, words, text);
                var position = values.Groups[3].Value switch
                {
                    "d" => CardPosition.FaceUpDefence,
                    "s" => CardPosition.FaceDownDefence,
                    _ => CardPosition.FaceUpAttack,
                };
                var sequence = rest.StartsWith("place", StringComparison.Ordinal) ? FieldZone
                    : lying.Count(other => other.Player == player && other.Location == location);
                lying.Add(new SceneCard(code, player, location, sequence, position));
            }
        }

        public T Ask<T>(MoveKind kind, BrainRules? rules, Func<Outlook, Move, T> question)
        {
            if (kind == MoveKind.Attack) place = CardLocation.MonsterZone;
            if (kind == MoveKind.SetMonster && !cards[Moved].HasType(CardType.Monster)) kind = MoveKind.SetSpell;
            if (kind == MoveKind.SpecialSummon && cards[Moved].IsExtraCard()) place = CardLocation.Extra;
            var position = place == CardLocation.SpellZone ? CardPosition.FaceDownAttack : CardPosition.FaceUpAttack;
            var moved = new SceneCard(Moved, 0, place, lying.Count(other => other.Player == 0 && other.Location == place), position);
            lying.Add(moved);
            GoldPlayer player = null!;
            var table = new SeatTable("", cards.Values, executor: (ai, duel) => player = new GoldPlayer(ai, duel));
            table.Start(life.Own, life.Enemy, decks.Own, decks.Enemy);
            for (var turn = 1; turn <= time.Turn; turn++) table.Tell(new NewTurn((time.Player + time.Turn - turn) % 2));
            table.Tell(new NewPhase(time.Phase));
            foreach (var laid in lying) table.Put(laid);
            if (bearer > 0) table.Tell(new Equip(lying.First(card => card.Location == CardLocation.SpellZone).Place, Find(bearer).Place));
            if (marked > 0) table.Tell(new AddCounter(1, Find(marked).Place, 1));
            table.Refresh();
            if (taken is { } prize) table.Tell(new Corvane3.Rules.Messages.Move(prize, Find(prize).Place, TakenZone, 0));
            if (lying.Find(card => card is { Player: 1, Location: CardLocation.Hand }) is { } shown)
                table.Tell(new ConfirmCards(0, [new ListedCard(shown.Code, shown.Place)]));
            if (fight is var (attacker, target)) table.Tell(new Attack(Find(attacker).Place, target == 0 ? default : Find(target).Place));
            if (coming is { } summoned) table.Tell(new Summoning(summoned, Find(summoned).Place));
            if (link is { } chained) table.Tell(new Chaining(chained, Find(chained).Place, Find(chained).Place, AIUtil.GetStringId(chained, 0), 1));
            if (isAimedAt) table.Tell(new BecomeTarget([moved.Place]));
            var (isChained, main) = (link != null || fight != null, player.Duel.MainPhase);
            main.ReposableCards.AddRange(turnable.Select(code => Card(Find(code))));
            foreach (var laid in offered.Select(Find))
                (laid.Location == CardLocation.Extra ? main.SpecialSummonableCards
                    : laid.Location == CardLocation.Hand && cards[laid.Code].HasType(CardType.Monster) ? main.SummonableCards
                    : main.ActivableCards).Add(Card(laid));

            var (card, rivals) = (Card(moved), player.Duel.Fields[1].GetMonsters());
            player.SetCard(ExecutorType.Activate, card, -1, isChained ? 0 : -1);
            using var known = table.Enter();
            var outlook = rules == null ? player.Outlook : new Outlook(player.Duel, player.AI.Memory) { Rules = rules, RemovalPatience = 1 };
            var move = kind == MoveKind.Attack ? outlook.AttackOn(card, rivals.FirstOrDefault(), outlook.Board())
                : new Move(kind, card, effect is { } number ? AIUtil.GetStringId(Moved, number) : -1, isChained) { Model = rules?.EffectFor(Moved) };
            return question(outlook, move);

            ClientCard Card(SceneCard laid) => player.Duel.GetCard(laid.Player, laid.Location, laid.Sequence)!;
        }

        private SceneCard Find(int code) => lying.Find(card => card.Code == code) ?? throw new ArgumentException($"Card {code} lies nowhere.");
    }
}
